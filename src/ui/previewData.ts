import { CommonConfig } from '#core/CommonConfig';
import { GlobalData } from '#core/GlobalData';
import { LoadData } from '#data/LoadData';

let filled: Promise<void> | null = null;

/** For previews: the sample game's real tables and texts, in the page's language. */
export function fillTables(): Promise<void> {
  return (filled ??= new Promise((done) => {
    GlobalData.LANGUAGE = new URLSearchParams(location.search).get('lang') ?? 'en';
    const load = new LoadData();
    load.getResByUrl(`${CommonConfig.cdn_base_uri}/resource/data/basedata.zip`, (step) => {
      if (step === 3) load.decode_msg(GlobalData.messageObj, 'BaseMessagesList.data', () => done());
    });
  }));
}

import { App } from '#core/App';
import { ItemRendererBase } from '#core/ComponentBase';
import { GlobalData } from '#core/GlobalData';
import { PrizeParser, type Reward } from '#data/PrizeParser';
import { BaseCfgsList } from '#data/tables';
import type { Parts } from '#engine/parts';
import { drawRank, GuildConst } from '#modules/guild/api';
import { takePrizeCell } from '#ui/rewards/prizeCells';
import type { GuildCrossRankItemsSkin } from './GuildFactorySkins';
import type { GuildRow } from './replies';

const BADGES = 3;
/** The setting with the prizes by rank, and the last rank that has one of its own. */
const [PRIZES, LAST] = [3001, 50];
const PRIZE = { x: 480, y: 18 };

function prizesAt(rank: number): Reward {
  try {
    const all = JSON.parse(BaseCfgsList.getInfo(PRIZES)?.cfg_values ?? '{}') as Record<string, Reward>;
    return all[rank];
  } catch {
    return null;
  }
}

/** Numbers of guilds repeat from server to server. */
export function isOwnGuild({ g: id, c: server }: GuildRow): boolean {
  const { guild_id, sid } = GlobalData.selfRoleVo;
  return guild_id > 0 && Number(id) === guild_id && Number(server) === Number(sid);
}

export interface GuildCrossRankItems extends Parts<typeof GuildCrossRankItemsSkin> {}

/** A guild of any server by what its members have given. */
export class GuildCrossRankItems extends ItemRendererBase<GuildRow> {
  constructor() {
    super('GuildCrossRankItemsSkin');
  }

  override dataChanged(row: GuildRow = this.data): void {
    this.popAllCell();
    if (!row) return;
    const rank = Math.min(LAST, Math.max(1, row.a));
    drawRank(this, row.a);
    this.bgImg.source = rank <= BADGES ? `rank_item_bg${rank}` : 'row_paper';
    this.myImg.visible = isOwnGuild(row);
    this.flagImg.source = GuildConst.getGuildFlagName(row.d);
    this.nameTxt.text = row.b;
    this.serverTxt.text = GlobalData.getServerName(row.c, GlobalData.quDao);
    this.numTxt.text = `${row.e}/${row.ft}`;
    this.scoreTxt.text = App.MathUtils.numberStr(row.f);
    const [prize] = PrizeParser.parse(prizesAt(rank));
    if (prize) this.pushOneCell(this.prizeC.addChild(Object.assign(takePrizeCell(prize, 0.6), PRIZE)));
  }
}

import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { BaseMessagesList } from '#data/BaseMessagesList';
import * as words from '#data/words';
import { AlertConsts } from '#ui/alerts/AlertConsts';

/** A reward of the hero road came while a screen covered the town: whoever leaves that screen tells of it. */
export function tellOfHeroRoad(): void {
  if (!GlobalData.isHeroRoadMsGCache) return;
  GlobalData.isHeroRoadMsGCache = false;
  const news = BaseMessagesList.getMessage(words.aHeroRoadReward302770);
  App.AlertManger.show(AlertConsts.BootCampAlert, news, undefined, 'main_atlas_json.main_heroroad');
}

import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GuideCons } from '#data/enums';
import { FunctionType } from '#data/FunctionType';
import { after } from '#engine/clock';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { BuildingCons } from './BuildingCons';
import { CityUtil } from './CityUtil';
import type { CityView } from './CityView';

const F = FunctionType;
const TOP = 0;
const { BUILDING_1, BUILDING_7, BUILDING_12, BUILDING_13 } = BuildingCons;

/** For a function that has just opened: where to look, and at which building. */
const places: Readonly<Record<number, [x: number, building: number, y?: number]>> = {
  [F.CASINO]: [538, 8],
  [F.ARENA]: [972, 3],
  [F.TOWER]: [902, 2],
  [F.MISSIONEVENT]: [1226, 5],
  [F.HEROSUMMON]: [470, 9],
  [F.VANDREL]: [388, 4, TOP],
  [F.FARM]: [1170, 14, TOP],
  [F.HEROCOMPOSE]: [196, 13],
  [F.JEDISPACE]: [0, 15, TOP],
};

/** What the tutorial and the notice of a new function do in the town: they scroll to a building and point at it. */
export class CityGuide {
  constructor(private readonly city: CityView) {}

  private point(id: number, mode: number, noMask = false): void {
    App.GuideUtils.show(null, null, this.city.getBuildingById(id) ?? null, mode, noMask);
  }
  private lead(x: number, id: number, mode: number): void {
    this.city.scrollTo(x);
    this.city.setScrolling(false);
    this.point(id, mode);
  }

  /** A step that began here, or was left off here. */
  begin(): void {
    const { GuideUtils } = App;
    const { city } = this;
    switch (GuideUtils.currGuideId) {
      case 0:
      case GuideCons.GUIDE1:
        GuideUtils.currGuideId = GuideCons.GUIDE1;
        GuideUtils.forbidTouch();
        JSUtil.thinking_track(ThinkingEvent.guide_talk);
        city.later(1000, () => GuideUtils.show(this.guide2Start, this, null, 2));
        break;
      case GuideCons.GUIDE2:
        city.scrollTo(687);
        city.setScrolling(false);
        GuideUtils.forbidTouch();
        city.later(1000, () => this.point(BUILDING_7, 1));
        break;
      case GuideCons.GUIDE3:
        city.scrollTo(687);
        city.setScrolling(false);
        city.later(1000, () => this.lead(687, BUILDING_7, 0));
        break;
      case GuideCons.GUIDE11:
        city.later(1000, () => this.market());
        break;
      case GuideCons.GUIDE12:
        city.later(1000, () => this.summon());
        break;
      default:
    }
  }

  private guide2Start(): void {
    App.GuideUtils.currGuideId = GuideCons.GUIDE2;
    App.GuideUtils.saveGuide(GuideCons.GUIDE2);
    this.lead(687, BUILDING_7, 1);
  }

  market(): void {
    this.lead(1040, BUILDING_12, 1);
  }
  summon(): void {
    this.lead(687, BUILDING_7, 0);
  }
  decompose(): void {
    this.lead(95, BUILDING_1, 1);
  }

  compose(): void {
    this.city.scrollTo(196, this.city.middle);
    this.city.setScrolling(false);
    this.point(BUILDING_13, 0, true);
    GlobalData.guideToCompose = GlobalData.dataguideToComposeMelSan = true;
  }

  /** The player has something else in mind, or something else has come over the building. */
  private leave(): void {
    App.GuideUtils.closeGuide();
    this.city.setScrolling(true);
  }

  newFunction(id: number): void {
    const place = places[id];
    if (place && CityUtil.leadsOn(place[1])) {
      const [x, building, y = this.city.middle] = place;
      this.city.scrollTo(x, y);
      this.city.setScrolling(false);
      App.GuideUtils.show(this.leave, this, this.city.getBuildingById(building) ?? null);
      if (id === F.HEROCOMPOSE) GlobalData.guideToCompose = true;
    }
    // Level gifts were held back meanwhile.
    after(500, () => {
      GlobalData.checkOpenFunc = false;
      App.ActData.levelUpFlag = false;
    });
  }
}

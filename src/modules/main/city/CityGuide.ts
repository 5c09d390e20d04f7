import { App } from '#core/App';
import { GlobalData } from '#core/GlobalData';
import { GuideCons } from '#data/enums';
import { FunctionType } from '#data/FunctionType';
import { after } from '#engine/clock';
import { JSUtil } from '#platform/JSUtil';
import { ThinkingEvent } from '#platform/ThinkingEvent';
import { BuildingCons } from './BuildingCons';
import type { CityView } from './CityView';

const F = FunctionType;
const { BUILDING_1, BUILDING_7, BUILDING_12, BUILDING_13 } = BuildingCons;

/** The buildings of functions that are pointed at when they open. */
const buildings: Readonly<Record<number, number>> = {
  [F.CASINO]: 8,
  [F.ARENA]: 3,
  [F.TOWER]: 2,
  [F.MISSIONEVENT]: 5,
  [F.HEROSUMMON]: 9,
  [F.VANDREL]: 4,
  [F.FARM]: 14,
  [F.HEROCOMPOSE]: BUILDING_13,
  [F.JEDISPACE]: 15,
};

/** What the tutorial and the notice of a new function do in the town: they scroll to a building and point at it. */
export class CityGuide {
  constructor(private readonly city: CityView) {}

  private point(id: number, mode: number, noMask = false): void {
    App.GuideUtils.show(null, null, this.city.getBuildingById(id) ?? null, mode, noMask);
  }
  private hold(id: number): void {
    this.city.lookAt(id);
    this.city.setScrolling(false);
  }
  private lead(id: number, mode: number): void {
    this.hold(id);
    this.point(id, mode);
  }

  /** A step that began here, or was left off here. */
  begin(): void {
    const { GuideUtils } = App;
    const { city } = this;
    const step = GuideUtils.currGuideId;
    // A quick player may be further by then.
    const later = (fn: () => void): void => city.later(1000, () => GuideUtils.currGuideId === step && fn());
    switch (step) {
      case 0:
      case GuideCons.GUIDE1:
        GuideUtils.currGuideId = GuideCons.GUIDE1;
        GuideUtils.forbidTouch();
        JSUtil.thinking_track(ThinkingEvent.guide_talk);
        city.later(1000, () => GuideUtils.show(this.guide2Start, this, null, 2));
        break;
      case GuideCons.GUIDE2:
        this.hold(BUILDING_7);
        GuideUtils.forbidTouch();
        later(() => this.point(BUILDING_7, 1));
        break;
      case GuideCons.GUIDE3:
        this.hold(BUILDING_7);
        later(() => this.lead(BUILDING_7, 0));
        break;
      case GuideCons.GUIDE11:
        later(() => this.market());
        break;
      case GuideCons.GUIDE12:
        later(() => this.summon());
        break;
      default:
    }
  }

  private guide2Start(): void {
    App.GuideUtils.currGuideId = GuideCons.GUIDE2;
    App.GuideUtils.saveGuide(GuideCons.GUIDE2);
    this.lead(BUILDING_7, 1);
  }

  market(): void {
    this.lead(BUILDING_12, 1);
  }
  summon(): void {
    this.lead(BUILDING_7, 0);
  }
  decompose(): void {
    this.lead(BUILDING_1, 1);
  }

  compose(): void {
    this.hold(BUILDING_13);
    this.point(BUILDING_13, 0, true);
    GlobalData.guideToCompose = GlobalData.dataguideToComposeMelSan = true;
  }

  /** The player has something else in mind, or something else has come over the building. */
  private leave(): void {
    App.GuideUtils.closeGuide();
    this.city.setScrolling(true);
  }

  newFunction(id: number): void {
    const building = buildings[id];
    if (building) {
      this.hold(building);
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

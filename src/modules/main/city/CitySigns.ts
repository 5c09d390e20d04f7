import type { ArenaPush, PeriodPush } from '#modules/main/screen/pushes';
import { FunctionType } from '#data/FunctionType';
import { BuildingCons } from './BuildingCons';
import type { CityView } from './CityView';
import { CityUtil } from './CityUtil';
import { FarmSignComponent } from './FarmSignComponent';

const { BUILDING_3, BUILDING_4, BUILDING_11, BUILDING_14 } = BuildingCons;

/** The signs that bob over buildings while something goes on there. */
export class CitySigns {
  mokuEndTime = 0;
  mokuState = 0;
  shilianEndTime = 0;
  shilianState = 0;
  farmSign: FarmSignComponent | null = null;
  arenaSign: FarmSignComponent | null = null;
  mokuSign: FarmSignComponent | null = null;
  shilianSign: FarmSignComponent | null = null;

  constructor(private readonly city: CityView) {}

  /** Puts a sign over a building; one that hangs there already stays as it is. */
  private hang(
    known: FarmSignComponent | null,
    id: number,
    x: number,
    y: number,
    image = '',
    scale = 1.5,
  ): FarmSignComponent | null {
    const item = this.city.getBuildingById(id);
    const sign = known ?? new FarmSignComponent();
    if (!item) return known;
    if (image) sign.setImg(image, scale);
    if (sign.parent === item) return sign;
    item.addChild(sign);
    sign.setPos(x, y);
    sign.doHandAni();
    return sign;
  }

  farm(isDue: boolean): void {
    if (isDue) this.farmSign = this.hang(this.farmSign, BUILDING_14, 157, 0);
    else this.farmSign?.dispose();
  }
  arenaStateEff(push: ArenaPush | null): void {
    if (!push?.state) return this.arenaSign?.dispose();
    const [image, scale] =
      Number(push.state) === 1 ? (['base-zhanliS', 1.5] as const) : (['teamArenaFlag', 1] as const);
    this.arenaSign = this.hang(this.arenaSign, BUILDING_3, 157, 36, image, scale);
  }
  mokuStateEff(): void {
    this.mokuSign = this.hang(this.mokuSign, BUILDING_4, 127, 30, 'popgiftbox');
    this.mokuSign?.setSwitch(true);
  }
  shilianStateEff(): void {
    this.shilianSign = this.hang(this.shilianSign, BUILDING_11, 137, 30, 'hourglass2');
  }

  mokushilianState(push: PeriodPush | null): void {
    if (!push) return;
    const [end, state] = [Number(push.b) || 0, Number(push.c) || 0];
    if (Number(push.a) === FunctionType.BRAVEEVENT) [this.shilianEndTime, this.shilianState] = [end, state];
    if (Number(push.a) === FunctionType.VANDREL) [this.mokuEndTime, this.mokuState] = [end, state];
    CityUtil.checkCityBuildingHours();
  }

  dispose(): void {
    this.mokuEndTime = this.shilianEndTime = 0;
    for (const sign of [this.farmSign, this.arenaSign, this.mokuSign, this.shilianSign]) sign?.dispose();
    this.farmSign = this.arenaSign = this.mokuSign = this.shilianSign = null;
  }
}

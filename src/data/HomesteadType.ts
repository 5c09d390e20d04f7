/** What stands in the homestead, and what its science studies. */
export enum HomesteadType {
  TreeGod = 1001,
  Farm1 = 2001,
  Farm2 = 2002,
  Farm3 = 2003,
  Spar1 = 3001,
  Spar2 = 3002,
  Spar3 = 3003,
  Gold = 4001,
  Diamond = 5001,
  Factory = 6001,
  Science = 7001,
  SciDiamond = 7101,
  SciGold = 7102,
  SciFarm = 7103,
  SciSpar = 7104,
  SciHp = 7105,
  SciAtt = 7106,
  SciSpeed = 7107,
  SciPVPDodge = 7108,
  SciPVPHp = 7109,
  SciPVPAtt = 7110,
  SciPVPSpeed = 7111,
  SciPVPHit = 7112,
  WarRoom = 8001,
  EnergyStation = 9001,
  UNKNOW = 9002,
  FARM = 9003,
}

export const isSkill = (kind: number): boolean => kind >= HomesteadType.SciDiamond && kind <= HomesteadType.SciPVPHit;
/** Farms and mines. */
export const isProducing = (kind: number): boolean => kind > 2000 && kind < 6000;

/** The keys under which the gateway's replies are announced on `App.MessageCenter`. */
export const HttpConst = {
  GET_TOKEN: 'GET_TOKEN',
  CHANGE_DIST: 'CHANGE_DIST',
  GET_DISTS: 'GET_DISTS',
  GET_STATUS: 'GET_STATUS',
  SERVER_POINT: 'SERVER_POINT',
  SERVER_POINT_ALIVE: 'SERVER_POINT_ALIVE',
  GET_VERIFIED: 'GET_VERIFIED',
  GATE_WAY_H5: 'GATE_WAY_H5',
  REGISTER: 'REGISTER',
  CHANGEPW: 'CHANGEPW',
} as const;

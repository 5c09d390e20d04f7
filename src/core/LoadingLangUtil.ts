import { Log } from './Log';

const texts = {
  remove_patch: '该操作会清除本地补丁',
  restart_game: '本地补丁已清空，请重启游戏',
  start_game: '开始游戏',
  server_closed: '服务器已关闭',
  get_serverlist_err: '没获取到服务器列表',
  sure: '确定',
  cancel: '取消',
  game_notice: '游戏公告',
  select_server: '选择区服',
  connect_server: '正在连接服务器...',
  login: '登录游戏...',
  loading_tips: '初始化中，请耐心等待（不消耗流量）…',
  load_basedata: '载入数据...',
  parse_basedata: '解析数据...',
  parse_basedata_over: '解析数据结束',
  tips: '提示',
  myServer: '我的区服',
  transferNode: '传输节点',
};

/** Two are called otherwise in the shell's data. */
const keys: Record<string, string> = { myServer: 'my_server', transferNode: 'transfer_node' };

/** The texts that show before the static data has come. The native shell replaces them with those of its language. */
export const LoadingLangUtil = {
  ...texts,

  /** A text that the data lacks becomes empty; data that can't be read changes nothing. */
  setData(json: string): void {
    let data: unknown;
    try {
      data = JSON.parse(json);
    } catch {
      Log.trace('The loading texts are broken');
    }
    if (typeof data !== 'object' || data === null) return;
    const given = data as Record<string, string | undefined>;
    for (const name of Object.keys(texts) as (keyof typeof texts)[]) this[name] = given[keys[name] ?? name] ?? '';
  },
};

/** The calls that a native shell takes: commands, store commands (both JSON), and texts for the crash reporter. */
export type ShellCall = 'sendToNative' | 'sendToNativeForPay' | 'sendToNativeBugly';

/** What a page inside a native shell finds as `window.nativeShell`. */
export interface NativeShell {
  call(name: ShellCall, text: string): void;
  /** What the shell calls back: "sendToJS", "sendToJSPaySuccess", "sendToJSPayFail". */
  addCallback(name: string, callback: (text: string) => void): void;
}

/** What the stand-in needs of the device; a test brings its own. */
export interface Device {
  storage: Pick<Storage, 'getItem' | 'setItem'>;
  /** The page's address. */
  address: string;
  /** As the browser names them, the preferred one first. */
  languages: readonly string[];
  restart(): void;
  open(address: string): void;
  copy(text: string): void;
  /** How the payment for a product goes; a device that can't ask pays. Whoever closes the question has refused. */
  ask?(product: number): Promise<Payment>;
}

/** "loses" takes the money, and nobody hears of it before the next login. */
type Payment = 'pays' | 'refuses' | 'loses';

interface Settings {
  gateWay: string;
  isDebug: boolean;
  channel: number;
}

type Command = Record<string, string | number | boolean | undefined>;

const LANGUAGES = ['en', 'zh_CN', 'zh_TW', 'th', 'vi', 'ko', 'ja'];
const MY_APP = 13;
const LOGGED = 1000;

/** What the game says before its own texts have come, in the languages below; in simplified Chinese it knows them itself. */
const LOADING_LANGUAGES = ['en', 'zh_TW', 'th', 'vi', 'ko', 'ja'];
const LOADING_TEXTS: Record<string, string[]> = {
  remove_patch: [
    'This removes the downloaded update files.',
    '已下載的更新檔案將會清除。',
    'ไฟล์อัปเดตที่ดาวน์โหลดไว้จะถูกลบ',
    'Thao tác này sẽ xóa các tệp cập nhật đã tải.',
    '내려받은 업데이트 파일을 삭제할게요.',
    'ダウンロード済みの更新ファイルを削除します。',
  ],
  restart_game: [
    'The files were removed. Please restart the game.',
    '檔案已清除，請重新啟動遊戲。',
    'ลบไฟล์แล้ว กรุณาเปิดเกมใหม่',
    'Đã xóa các tệp. Hãy khởi động lại trò chơi.',
    '파일을 삭제했어요. 게임을 다시 시작해 주세요.',
    'ファイルを削除しました。ゲームを再起動してください。',
  ],
  start_game: ['Start', '開始遊戲', 'เริ่มเกม', 'Bắt đầu', '게임 시작', 'ゲーム開始'],
  server_closed: [
    'The servers are closed',
    '伺服器已關閉',
    'เซิร์ฟเวอร์ปิดอยู่',
    'Máy chủ đang đóng',
    '서버가 닫혀 있어요',
    'サーバーは停止中です',
  ],
  get_serverlist_err: [
    'The list of servers could not be loaded',
    '無法載入伺服器列表',
    'โหลดรายชื่อเซิร์ฟเวอร์ไม่ได้',
    'Không tải được danh sách máy chủ',
    '서버 목록을 불러오지 못했어요',
    'サーバー一覧を読み込めませんでした',
  ],
  sure: ['OK', '確定', 'ตกลง', 'Đồng ý', '확인', 'OK'],
  cancel: ['Cancel', '取消', 'ยกเลิก', 'Hủy', '취소', 'キャンセル'],
  game_notice: ['News', '遊戲公告', 'ข่าวสาร', 'Tin tức', '공지', 'お知らせ'],
  select_server: ['Choose a Server', '選擇伺服器', 'เลือกเซิร์ฟเวอร์', 'Chọn máy chủ', '서버 선택', 'サーバー選択'],
  connect_server: ['Connecting …', '正在連接伺服器…', 'กำลังเชื่อมต่อ …', 'Đang kết nối …', '연결 중 …', '接続中…'],
  login: ['Logging in …', '正在登入遊戲…', 'กำลังเข้าสู่ระบบ …', 'Đang đăng nhập …', '로그인 중 …', 'ログイン中…'],
  loading_tips: [
    'Getting ready … ',
    '準備中，請稍候… ',
    'กำลังเตรียมพร้อม … ',
    'Đang chuẩn bị … ',
    '준비 중 … ',
    '準備中… ',
  ],
  load_basedata: [
    'Loading the world …',
    '正在載入世界…',
    'กำลังโหลดโลก …',
    'Đang tải thế giới …',
    '세계를 불러오는 중 …',
    '世界を読み込み中…',
  ],
  parse_basedata: [
    'Reading the books …',
    '正在翻閱書本…',
    'กำลังอ่านหนังสือ …',
    'Đang đọc sách …',
    '책을 읽는 중 …',
    '本を読んでいます…',
  ],
  parse_basedata_over: [
    'Almost there …',
    '就快好了…',
    'ใกล้เสร็จแล้ว …',
    'Sắp xong rồi …',
    '거의 다 됐어요 …',
    'もうすぐです…',
  ],
  tips: ['Note', '提示', 'หมายเหตุ', 'Lưu ý', '알림', 'ご案内'],
  my_server: ['My Servers', '我的伺服器', 'เซิร์ฟเวอร์ของฉัน', 'Máy chủ của tôi', '내 서버', 'マイサーバー'],
  transfer_node: ['Connection', '連線節點', 'การเชื่อมต่อ', 'Kết nối', '연결', '接続'],
};

function loadingTexts(language: string): string {
  const at = Math.max(0, LOADING_LANGUAGES.indexOf(language));
  return JSON.stringify(Object.fromEntries(Object.entries(LOADING_TEXTS).map(([name, texts]) => [name, texts[at]])));
}

/**
 * Plays the native shell in a browser: its login, its store and its videos answer at once. `log` keeps what the client
 * has sent. The server loads this file into the page as it stands, so it imports nothing.
 */
export class Shell implements NativeShell {
  readonly log: { name: ShellCall; text: string }[] = [];
  /** How its store takes the next payments. */
  store: Payment | 'asks' = 'asks';
  private readonly callbacks = new Map<string, (text: string) => void>();
  private readonly channel: number;

  constructor(
    private readonly settings: Settings,
    private readonly device: Device,
  ) {
    const asked = Number(new URL(device.address).searchParams.get('qudao'));
    this.channel = asked || settings.channel;
  }

  addCallback(name: string, callback: (text: string) => void): void {
    this.callbacks.set(name, callback);
  }

  call(name: ShellCall, text: string): void {
    this.log.push({ name, text });
    if (this.log.length > LOGGED) this.log.shift();
    if (name === 'sendToNativeBugly') return;
    // As with a real shell, every answer comes later and by itself.
    setTimeout(() => {
      this.take(JSON.parse(text) as Command).catch((error: unknown) => console.error(error));
    });
  }

  private answer(cmd: string, fields: object = {}): void {
    this.callbacks.get('sendToJS')?.(JSON.stringify({ cmd, ...fields }));
  }

  private async take(command: Command): Promise<void> {
    const { device } = this;
    const text = (name: string): string => String(command[name] ?? '');
    switch (command.cmd) {
      case 'enterGame':
        return this.answer('gameInitData', {
          gateWay: this.settings.gateWay,
          version: '1.0.0',
          appVer: 10,
          DeviceToken: '',
          qudao: this.channel,
          language: this.language(),
          isDebug: this.settings.isDebug ? 1 : 0,
          ...(this.language() === 'zh_CN' ? {} : { loadingLang: loadingTexts(this.language()) }),
        });
      case 'login':
        return this.answer('loginComplete', await this.login());
      case 'changeUser':
        this.changeUser();
        return this.answer('changeUser');
      case 'restart':
        if (command.isChangeUser === true) this.changeUser();
        return device.restart();
      case 'finish':
        return device.restart();
      case 'setLang':
        return device.storage.setItem('shell.language', text('lang'));
      case 'openURL':
        return device.open(text('url'));
      case 'copyStr':
        return device.copy(text('str'));
      case 'fbShare':
        return this.answer('FBShareSuccess');
      case 'fbInvite':
        return this.answer('FBInviteSuccess');
      case 'adPlay':
        return this.answer('adPlayOver');
      case 'onPay':
        return this.pay(text('gameorder'), Number(command.pid), () => {
          // This channel's store tells the client, and the client the server.
          if (this.channel === MY_APP) this.answer('paySucc', { mall_id: `${text('pid')}-${text('gameorder')}` });
        });
      case 'BuyProductID': {
        const order = text('orderId');
        return this.pay(order, NaN, () => {
          const receipt = JSON.stringify({ orderId: order, Payload: `receipt of ${order}` });
          this.callbacks.get('sendToJSPaySuccess')?.(receipt);
        });
      }
      default:
    }
  }

  /** The fields of all channels; each reads its own. */
  private async login() {
    // Whoever has played here by the game's own login goes on as the same player.
    const token = this.user() === '1' ? this.device.storage.getItem('auth_token') : null;
    const { login_account, session_id } = await this.tell('login', { device: this.deviceId(), token: token ?? '' });
    return {
      device_id: this.deviceId(),
      display_name: login_account,
      login_account,
      session_id,
      userName: login_account,
      token: session_id,
      openid: login_account,
      openkey: session_id,
      opentype: 'qq',
      pf: 'local',
      pf_key: 'local',
      sign: session_id,
      timestamp: String(Date.now()),
    };
  }

  /** Some channels name the product by a word of their store, for which nobody can be asked. */
  private async pay(order: string, product: number, done: () => void): Promise<void> {
    const answer = this.store === 'asks' ? (product && (await this.device.ask?.(product))) || 'pays' : this.store;
    const isLost = answer === 'loses';
    try {
      if (answer === 'refuses') throw new Error('The payment is refused');
      await this.tell('paid', { order, storeOrder: `shell_${Date.now()}`, ...(isLost && { late: '1' }) });
    } catch {
      this.callbacks.get('sendToJSPayFail')?.('');
      return;
    }
    if (!isLost) done();
  }

  private async tell(what: string, fields: Record<string, string>): Promise<Record<string, string>> {
    const body = new URLSearchParams(fields);
    const reply = await fetch(`${this.settings.gateWay}/shell/${what}`, { method: 'POST', body });
    if (!reply.ok) throw new Error(`The server refused: ${what}`);
    return (await reply.json()) as Record<string, string>;
  }

  /** There are two players on this device; changing the user goes from one to the other. */
  private changeUser(): void {
    this.device.storage.setItem('shell.user', this.user() === '1' ? '2' : '1');
  }

  private user(): string {
    return this.device.storage.getItem('shell.user') ?? '1';
  }

  private deviceId(): string {
    const key = `shell.device${this.user()}`;
    let id = this.device.storage.getItem(key);
    if (!id) {
      id = Array.from(crypto.getRandomValues(new Uint8Array(16)), (byte) => byte.toString(16).padStart(2, '0')).join(
        '',
      );
      this.device.storage.setItem(key, id);
    }
    return id;
  }

  private language(): string {
    const chosen = this.device.storage.getItem('shell.language');
    if (chosen) return chosen;
    const [language = 'en'] = this.device.languages;
    if (/^zh\b/.test(language)) return /TW|HK|MO|Hant/.test(language) ? 'zh_TW' : 'zh_CN';
    return LANGUAGES.find((one) => language.startsWith(one)) ?? 'en';
  }
}

interface Page {
  /** What the page offers while it is tried out. */
  game?: {
    App: {
      ControllerManager: {
        getController(name: string): object | null;
        open(name: string, arg: readonly [product: number, answer: (payment: Payment) => void]): void;
      };
    };
  };
}

/** The game has a window that stands in for stores. While it stands, an order that was sent twice is one order. */
const ask = (product: number): Promise<Payment> =>
  new Promise((done) => {
    const windows = (window as Page).game?.App.ControllerManager;
    const name = 'TestStoreController';
    if (!windows) done('pays');
    else if (!windows.getController(name)) windows.open(name, [product, done]);
  });

/** What a browser may not keep, or has no room for, lasts as long as the page. */
const unkept = new Map<string, string>();
const storage: Device['storage'] = {
  getItem(key) {
    try {
      return unkept.get(key) ?? localStorage.getItem(key);
    } catch {
      return null;
    }
  },
  setItem(key, text) {
    try {
      localStorage.setItem(key, text);
      unkept.delete(key);
    } catch {
      unkept.set(key, text);
    }
  },
};

/** Called by the boot page before the game's scripts run. */
export function install(settings: Settings): void {
  const shell = new Shell(settings, {
    storage,
    address: location.href,
    languages: navigator.languages,
    restart: () => location.reload(),
    open: (address) => {
      if (/^https?:/.test(address)) window.open(address, '_blank', 'noopener');
    },
    copy: (text) => void navigator.clipboard.writeText(text).catch(() => {}),
    ask,
  });
  Object.assign(window, { nativeShell: shell });
}

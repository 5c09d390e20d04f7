interface Words {
  logIn: string;
  newGuest: string;
  account: string;
  password: string;
  /** The account or the password is empty. */
  incomplete: string;
  realName: string;
  name: string;
  identity: string;
  submit: string;
  /** The name is empty, or the number isn't one of an identity card. */
  notReal: string;
  /** Why no game begins. */
  noLine: string;
  noLogin: string;
  noData: string;
}

const english: Words = {
  logIn: 'Log In',
  newGuest: 'New Guest',
  account: 'Account',
  password: 'Password',
  incomplete: 'Please enter your account and password',
  realName: 'Identity Check',
  name: 'Name',
  identity: 'Identity number',
  submit: 'Submit',
  notReal: 'Please enter your real name and identity number',
  noLine: 'Server connection failed',
  noLogin: 'The login failed. Please try again.',
  noData: 'The game data could not be loaded',
};

const words: Record<string, Words> = {
  zh_CN: {
    logIn: '登录',
    newGuest: '新游客',
    account: '账号',
    password: '密码',
    incomplete: '账号或密码不能为空',
    realName: '实名认证',
    name: '姓名',
    identity: '身份证号',
    submit: '提交',
    notReal: '请输入正确的身份信息',
    noLine: '服务器连接失败',
    noLogin: '登录失败，请重试',
    noData: '数据加载失败',
  },
  zh_TW: {
    logIn: '登入',
    newGuest: '新訪客',
    account: '帳號',
    password: '密碼',
    incomplete: '帳號或密碼不能為空',
    realName: '實名認證',
    name: '姓名',
    identity: '身分證字號',
    submit: '提交',
    notReal: '請輸入正確的身分資訊',
    noLine: '無法連接伺服器',
    noLogin: '登入失敗，請再試一次',
    noData: '無法載入遊戲資料',
  },
  th: {
    logIn: 'เข้าสู่ระบบ',
    newGuest: 'ผู้เยี่ยมชมใหม่',
    account: 'บัญชี',
    password: 'รหัสผ่าน',
    incomplete: 'โปรดกรอกบัญชีและรหัสผ่าน',
    realName: 'ยืนยันตัวตน',
    name: 'ชื่อจริง',
    identity: 'เลขบัตรประชาชน',
    submit: 'ส่ง',
    notReal: 'โปรดกรอกชื่อจริงและเลขบัตรประชาชนให้ถูกต้อง',
    noLine: 'เชื่อมต่อเซิร์ฟเวอร์ไม่ได้',
    noLogin: 'เข้าสู่ระบบไม่สำเร็จ กรุณาลองใหม่',
    noData: 'โหลดข้อมูลเกมไม่ได้',
  },
  vi: {
    logIn: 'Đăng nhập',
    newGuest: 'Khách mới',
    account: 'Tài khoản',
    password: 'Mật khẩu',
    incomplete: 'Hãy nhập tài khoản và mật khẩu',
    realName: 'Xác minh danh tính',
    name: 'Họ tên',
    identity: 'Số giấy tờ',
    submit: 'Gửi',
    notReal: 'Hãy nhập đúng họ tên và số giấy tờ của bạn',
    noLine: 'Không kết nối được với máy chủ',
    noLogin: 'Đăng nhập không thành công. Hãy thử lại.',
    noData: 'Không tải được dữ liệu trò chơi',
  },
  ko: {
    logIn: '로그인',
    newGuest: '새 게스트',
    account: '계정',
    password: '비밀번호',
    incomplete: '계정과 비밀번호를 입력해 주세요',
    realName: '본인 인증',
    name: '이름',
    identity: '신분증 번호',
    submit: '제출',
    notReal: '실명과 신분증 번호를 정확히 입력해 주세요',
    noLine: '서버에 연결하지 못했어요',
    noLogin: '로그인하지 못했어요. 다시 시도해 주세요.',
    noData: '게임 데이터를 불러오지 못했어요',
  },
  ja: {
    logIn: 'ログイン',
    newGuest: '新しいゲスト',
    account: 'アカウント',
    password: 'パスワード',
    incomplete: 'アカウントとパスワードを入力してください',
    realName: '本人確認',
    name: '氏名',
    identity: '身分証番号',
    submit: '送信',
    notReal: '氏名と身分証番号を正しく入力してください',
    noLine: 'サーバーに接続できませんでした',
    noLogin: 'ログインできませんでした。もう一度お試しください。',
    noData: 'ゲームデータを読み込めませんでした',
  },
};

/** What is said before the login: the game's texts come only after it. */
export const loginWords = (language: string): Words => words[language] ?? english;

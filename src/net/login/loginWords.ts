interface Words {
  logIn: string;
  newGuest: string;
  account: string;
  password: string;
  /** The account or the password is empty. */
  incomplete: string;
  realName: string;
  submit: string;
  /** The name is empty, or the number isn't one of an identity card. */
  notReal: string;
}

const english: Words = {
  logIn: 'Log In',
  newGuest: 'New Guest',
  account: 'Account',
  password: 'Password',
  incomplete: 'Please enter your account and password',
  realName: 'Identity Check',
  submit: 'Submit',
  notReal: 'Please enter your real name and identity number',
};

const words: Record<string, Words> = {
  zh_CN: {
    logIn: '登录',
    newGuest: '新游客',
    account: '账号',
    password: '密码',
    incomplete: '账号或密码不能为空',
    realName: '实名认证',
    submit: '提交',
    notReal: '请输入正确的身份信息',
  },
  zh_TW: {
    logIn: '登入',
    newGuest: '新訪客',
    account: '帳號',
    password: '密碼',
    incomplete: '帳號或密碼不能為空',
    realName: '實名認證',
    submit: '提交',
    notReal: '請輸入正確的身分資訊',
  },
  th: {
    logIn: 'เข้าสู่ระบบ',
    newGuest: 'ผู้เยี่ยมชมใหม่',
    account: 'บัญชี',
    password: 'รหัสผ่าน',
    incomplete: 'โปรดกรอกบัญชีและรหัสผ่าน',
    realName: 'ยืนยันตัวตน',
    submit: 'ส่ง',
    notReal: 'โปรดกรอกชื่อจริงและเลขบัตรประชาชนให้ถูกต้อง',
  },
  vi: {
    logIn: 'Đăng nhập',
    newGuest: 'Khách mới',
    account: 'Tài khoản',
    password: 'Mật khẩu',
    incomplete: 'Hãy nhập tài khoản và mật khẩu',
    realName: 'Xác minh danh tính',
    submit: 'Gửi',
    notReal: 'Hãy nhập đúng họ tên và số giấy tờ của bạn',
  },
  ko: {
    logIn: '로그인',
    newGuest: '새 게스트',
    account: '계정',
    password: '비밀번호',
    incomplete: '계정과 비밀번호를 입력해 주세요',
    realName: '본인 인증',
    submit: '제출',
    notReal: '실명과 신분증 번호를 정확히 입력해 주세요',
  },
  ja: {
    logIn: 'ログイン',
    newGuest: '新しいゲスト',
    account: 'アカウント',
    password: 'パスワード',
    incomplete: 'アカウントとパスワードを入力してください',
    realName: '本人確認',
    submit: '送信',
    notReal: '氏名と身分証番号を正しく入力してください',
  },
};

/** What the dialogs before the login say: the game's texts come only after it. */
export const loginWords = (language: string): Words => words[language] ?? english;

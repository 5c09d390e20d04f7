const buttons: Record<string, [title: string, ok: string, go: string]> = {
  zh_CN: ['维护通知', '确定', '前往'],
  zh_TW: ['維護通知', '確定', '前往'],
  en: ['Update Notice', 'OK', 'Go'],
  th: ['ข้อสังเกต', 'ยืนยัน', 'ไปยัง'],
  vi: ['Cập nhật', 'Xác nhận', 'Đến'],
  ko: ['Update Notice', '확인', 'Go'],
  ja: ['Update Notice', '確定', 'Go'],
};

const contents: Record<string, [greeting: string, body: string, end: string]> = {
  zh_CN: [
    '亲爱的玩家：',
    '服务器正在维护升级，好让故事更精彩。这段时间暂时无法登录，维护结束后会通过邮件送上补偿。给你带来不便，非常抱歉，感谢你的支持！',
    '关注我们的社区，第一时间获得消息和帮助。',
  ],
  zh_TW: [
    '親愛的玩家：',
    '伺服器正在維護升級，好讓故事更精彩。這段時間暫時無法登入，維護結束後會透過郵件送上補償。造成不便，非常抱歉，感謝你的支持！',
    '追蹤我們的社群，第一時間獲得消息和協助。',
  ],
  th: [
    'ถึงผู้เล่นที่รัก',
    'เซิร์ฟเวอร์กำลังปิดปรับปรุงเพื่อให้เกมดียิ่งขึ้น ระหว่างนี้จะยังเข้าเกมไม่ได้ เมื่อเสร็จแล้วเราจะส่งของชดเชยให้ทางจดหมาย ขออภัยในความไม่สะดวก และขอบคุณที่สนับสนุนเรา',
    'ติดตามชุมชนของเราเพื่อรับข่าวสารและความช่วยเหลือ',
  ],
  vi: [
    'Người chơi thân mến,',
    'Máy chủ đang bảo trì và nâng cấp để trò chơi hay hơn. Trong lúc này bạn chưa thể đăng nhập; quà đền bù sẽ được gửi qua thư khi bảo trì xong. Xin lỗi vì sự bất tiện và cảm ơn bạn đã ủng hộ!',
    'Hãy theo dõi cộng đồng của chúng tôi để nhận tin tức và trợ giúp.',
  ],
  en: [
    'Dear player,',
    'The servers are closed while we make the game better. When they open again, a gift for the wait comes by mail. Sorry for the trouble, and thank you for your patience!',
    'Follow our community for news and help.',
  ],
};

/** What the player reads while the servers are closed, whatever their own reply says. News come where there is a page. */
export function maintenance(
  language: string,
  hasPage: boolean,
): { title: string; ok: string; go: string; content: string } {
  const [title, ok, go] = buttons[language] ?? (buttons.en as [string, string, string]);
  const [greeting, body, end] = contents[language] ?? (contents.en as [string, string, string]);
  const more = hasPage ? `<br><br>${end}` : '';
  const content = `<br><br><font color=#ff0000 size=22><b>${greeting}</b></font><br><br>${body}${more}`;
  return { title, ok, go, content };
}

/** What screen readers say for controls that show no text. */
export const controlsTexts = {
  controls: {
    menu: '메뉴',
    accounts: '계정',
    messages: '메시지',
    scan: 'QR 코드 스캔',
    show_password: '비밀번호 표시',
    hide_password: '비밀번호 숨기기',
    clear: '지우기',
    share: '공유',
    refresh: '새로고침',
    play: '재생',
    pause: '일시정지',
    mute: '소리 끄기',
    unmute: '소리 켜기',
    increase: '{{name}} 올리기',
    decrease: '{{name}} 내리기',
    about: '{{name}} 정보',
    must_be_number: '{{name}}: 숫자를 입력하세요',
    must_be_at_least: '{{name}}: {{bound}} 이상이어야 합니다',
    must_be_at_most: '{{name}}: {{bound}} 이하여야 합니다',
  },

  /** Short notes that go by themselves. */
  notes: {
    waiting: '잠시만 기다려 주세요…',
    success: '완료했습니다',
    failed: '실패했습니다',
    no_private_key: '개인 키가 없습니다',
    no_phrase: '복구 구문이 없습니다',
    export_failed: '내보내지 못했습니다: ',
  },
};

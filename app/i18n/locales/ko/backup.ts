import { supportMail } from '../addresses';

export const backupTexts = {
  secure_your_wallet: {
    title: '지갑을 보호하세요',
    step_1: '1단계:',
    step_1_description: '비밀번호 만들기',
    step_2: '2단계:',
    step_2_description: '복구 구문 보관하기',
    info_text_1: '잠시 시간을 내어 지갑을 보호하세요.',
    info_text_2: '두 단계면 충분합니다.',
    cta_text: '시작',
    creating_password: '비밀번호 만드는 중…',
  },

  protect_your_wallet_modal: {
    title: '지갑을 보호하세요',
    body_for_password: '비밀번호를 설정하고 복구 구문을 보관해 지갑을 보호하세요(필수).',
    body_for_seedphrase:
      '지갑에 자산이 들어왔습니다. 비밀번호를 설정하고 복구 구문을 보관해 지갑을 보호하세요(필수).',
    button: '지갑 보호하기',
  },

  protect_wallet_modal: {
    title: '지갑을 보호하세요',
    top_button: '지갑 보호하기',
    bottom_button: '나중에 알림',
    text: '자산을 잃지 않도록 복구 구문을 믿을 수 있는 곳에 보관해 지갑을 보호하세요.',
    text_bold: '앱에 로그인할 수 없거나 기기를 바꿨을 때 지갑을 복구할 유일한 방법입니다.',
    action: '자세히 알아보기',
  },

  backup_alert: {
    title: '지갑을 보호하세요',
    left_button: '나중에 알림',
    right_button: '지갑 보호하기',
  },

  account_backup_step_1: {
    title: '지갑을 보호하세요',
    info_text_1_1: '자산을 잃지 않도록',
    info_text_1_2: '복구 구문을',
    info_text_1_3: '믿을 수 있는 곳에 보관해 지갑을 보호하세요.',
    info_text_1_4: `앱에 로그인할 수 없을 때 지갑을 복구할 유일한 방법입니다. 새 기기에서는 계정 비밀번호도 필요하며, 이 비밀번호는 앱에서 재설정할 수 없습니다(고객 지원: ${supportMail}).`,
    skip_button_cancel: '지금 보호',
    skip_button_confirm: '건너뛰기',
    skip_title: '계정 보호를 건너뛸까요?',
    skip_check: '복구 구문을 백업하기 전까지는 모든 자산을 잃을 수 있음을 이해합니다.',
    what_is_seedphrase_title: '‘복구 구문’이란?',
    what_is_seedphrase_text_1:
      '복구 구문은 자산을 포함한 지갑의 모든 정보가 담긴 단어 묶음입니다. 지갑 전체를 여는 비밀 암호와 같습니다.',
    what_is_seedphrase_text_2:
      '복구 구문은 아무도 모르게 안전히 보관해야 합니다. 다른 사람이 알게 되면 계정을 마음대로 사용할 수 있습니다.',
    what_is_seedphrase_text_3:
      '본인만 접근할 수 있는 곳에 보관하세요. 잃어버리면 Lumacor도 복구해 드릴 수 없습니다.',
    remind_me_later: '나중에 알림',
    remind_me_later_subtext: '(권장하지 않음)',
    cta_text: '시작',
    cta_subText: '적극 권장',
  },

  account_backup_step_1B: {
    title: '지갑을 보호하세요',
    subtitle_1: '지갑의',
    subtitle_2: '복구 구문을 안전하게 보관하세요.',
    cta_text: '시작',
    learn_more: '자세히 알아보기',
    why_important: '왜 중요한가요?',
    manual_title: '직접 적기',
    manual_subtitle: '복구 구문을 종이에 적어 안전한 곳에 보관하세요.',
    manual_security: '보안 수준: 매우 높음',
    risks_title: '이런 위험이 있습니다:',
    risks_1: '잃어버림',
    risks_2: '어디에 두었는지 잊어버림',
    risks_3: '다른 사람이 발견함',
    other_options: '다른 방법: 꼭 종이가 아니어도 됩니다!',
    tips_title: '도움말:',
    tips_1: '은행 대여 금고에 보관',
    tips_2: '금고에 보관',
    tips_3: '비밀 장소 여러 곳에 보관',
    why_secure_title: '지갑을 보호하세요',
    why_secure_1: '자산을 잃지 않도록 복구 구문을 믿을 수 있는 곳에 보관해 지갑을 보호하세요.',
    why_secure_2:
      '앱에 로그인할 수 없을 때 지갑을 복구할 유일한 방법입니다. 새 기기에서는 계정 비밀번호도 필요합니다.',
  },

  account_backup_step_2: {
    cancel_backup_title: '백업 취소',
    cancel_backup_message: '지갑을 복구할 수 있도록 복구 구문을 꼭 보관해 두세요.',
    cancel_backup_ok: '위험을 감수할게요',
    cancel_backup_no: '지금 백업할게요',
    title: '중요',
    info: '복구 구문은 지갑을 복구할 유일한 방법입니다.',
    info_2_1: '적어 두고,',
    info_2_2: '안전하게 보관하고,',
    info_2_3: '누구에게도 알려 주지 마세요.',
    cta_text: '계속',
  },

  account_backup_step_3: {
    cancel_backup_title: '백업 취소',
    cancel_backup_message: '지갑을 복구할 수 있도록 복구 구문을 꼭 보관해 두세요.',
    cancel_backup_ok: '위험을 감수할게요',
    cancel_backup_no: '지금 백업할게요',
    title: '복구 구문을 적을 준비를 하세요',
    info_text: '펜과 종이를 준비하고 화면을 보는 사람이 없는지 확인하세요.',
    cta_text: '준비됐어요',
  },

  account_backup_step_4: {
    cancel_backup_title: '백업 취소',
    cancel_backup_message: '지갑을 복구할 수 있도록 복구 구문을 꼭 보관해 두세요.',
    cancel_backup_ok: '위험을 감수할게요',
    cancel_backup_no: '지금 백업할게요',
    back: '뒤로',
    title: '내 복구 구문',
    info_text_1: '이 단어들을 순서대로 적으세요.',
    info_text_2: '다음 단계에서 다시 확인합니다.',
    cta_text: '적어 두었어요',
    confirm_password: '비밀번호 확인',
    before_continiuing: '계속하기 전에 비밀번호를 확인합니다',
    confirm: '확인',
  },

  account_backup_step_5: {
    error_title: '다시 확인해 주세요',
    error_message:
      '단어 순서가 올바르지 않습니다. 정확히 적었는지 확인하고, 필요하면 이전 화면으로 돌아가세요.',
    back: '뒤로',
    title: '복구 구문 확인',
    info_text: '표시되었던 순서대로 단어를 선택하세요.',
    cta_text: '확인',
    modal_title: '확인 완료!',
    modal_text: '복구 구문이 정확합니다.',
    modal_button: '계속',
  },

  account_backup_step_6: {
    title: '잘하셨어요!',
    info_text: '복구 구문을 잃어버리면 Lumacor도 복구할 수 없습니다',
    tip_1: '복구 구문을 두 곳 이상에 보관하세요',
    tip_2: '복구 구문을 누구에게도 알려 주지 마세요',
    tip_3: '피싱에 주의하세요. Lumacor는 절대 복구 구문을 묻지 않습니다',
    disclaimer: '복구 구문을 다시 백업하려면 다음 메뉴를 이용하세요:',
    disclaimer_bold: '설정 > 보안 및 개인정보',
    cta_text: '완료',
    modal_title: '지갑 보호 완료',
    modal_text: '이제 지갑의 모든 기능을 사용할 수 있습니다.',
    modal_button: '확인',
    copy_seed_phrase: '복구 구문 복사',
  },

  manual_backup: {
    progressOne: '비밀번호 만들기',
    progressTwo: '지갑 보호',
    progressThree: '복구 구문 확인',
  },

  manual_backup_step_1: {
    action: '복구 구문을 적어 두세요',
    info: '회원님의 복구 구문입니다. 종이에 적어 안전한 곳에 보관하세요. 다음 단계에서 이 단어들을 순서대로 선택해야 합니다.',
    continue: '계속',
    reveal: '눌러서 복구 구문 보기',
    watching: '화면을 보는 사람이 없는지 확인하세요.',
    view: '보기',
    confirm_password: '비밀번호 확인',
    before_continiuing: '계속하기 전에 비밀번호를 확인합니다',
    confirm: '확인',
  },

  manual_backup_step_2: {
    action: '복구 구문 확인',
    info: '표시되었던 순서대로 단어를 선택하세요.',
    wrong_order: '순서가 맞지 않습니다. 넣은 단어를 누르면 빼서 고칠 수 있습니다.',
    complete: '백업 완료',
    success: '성공',
  },

  manual_backup_step_3: {
    congratulations: '축하합니다',
    success: '지갑 보호를 마쳤습니다. 복구 구문을 안전하게 보관할 책임은 본인에게 있다는 점을 잊지 마세요!',
    hint: '힌트를 남길까요?',
    recover:
      '지갑을 잃어버리면 Lumacor도 복구할 수 없습니다. 복구 구문은 설정 > 보안 및 개인정보에서 확인할 수 있습니다.',
    learn: '자세히 알아보기',
    done: '완료',
    recovery_hint: '복구 힌트',
    leave_hint: '복구 구문을 어디에 보관했는지 떠올릴 힌트를 남기세요. 힌트는 이 기기에만 저장됩니다.',
    no_seedphrase: '여기에 복구 구문을 적지 마세요.',
    example: '예: 부모님 댁',
    save: '저장',
    cancel: '취소',
  },
};

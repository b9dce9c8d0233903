export const backupTexts = {
  account_backup_step_1: {
    title: 'Protege tu billetera',
    info_text_1_1: 'No te arriesgues a perder tus fondos. Protege tu billetera guardando tu',
    info_text_1_2: 'frase de recuperación',
    info_text_1_3: 'en un lugar de confianza.',
    info_text_1_4:
      'Es la única forma de recuperar tu billetera si pierdes el acceso a la app o cambias de dispositivo.',
    skip_button_cancel: 'Proteger ahora',
    skip_button_confirm: 'Omitir',
    skip_title: '¿Omitir la protección de la cuenta?',
    skip_check:
      'Entiendo que, mientras no respalde mi frase de recuperación, puedo perder todos mis activos.',
    what_is_seedphrase_title: '¿Qué es una “frase de recuperación”?',
    what_is_seedphrase_text_1:
      'Una frase de recuperación es una serie de palabras que contiene toda la información de tu billetera, incluidos tus fondos. Es como un código secreto que abre toda tu billetera.',
    what_is_seedphrase_text_2:
      'Debes mantener tu frase de recuperación en secreto y a salvo. Si alguien la consigue, tendrá el control de tus cuentas.',
    what_is_seedphrase_text_3:
      'Guárdala en un lugar al que solo tú tengas acceso. Si la pierdes, ni siquiera Vexel podrá ayudarte a recuperarla.',
    remind_me_later: 'Recordármelo más tarde',
    remind_me_later_subtext: '(No recomendado)',
    cta_text: 'Empezar',
    cta_subText: 'Muy recomendado',
  },
};

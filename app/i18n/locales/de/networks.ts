import { documentationUrl } from '../addresses';

export const networksTexts = {
  protect_wallet_modal: {
    title: 'Schützen Sie Ihre Wallet',
    top_button: 'Wallet schützen',
    bottom_button: 'Später erinnern',
    text: 'Setzen Sie Ihr Guthaben nicht aufs Spiel. Schützen Sie Ihre Wallet und bewahren Sie Ihre Wiederherstellungsphrase an einem verlässlichen Ort auf.',
    text_bold:
      'Nur so bekommen Sie Ihre Wallet zurück, wenn Sie nicht mehr in die App kommen oder das Gerät wechseln.',
    action: 'Mehr erfahren',
  },
  deeplink: { invalid: 'Ungültiger Deeplink', not_supported: 'Dieser Link wird nicht unterstützt' },
  error_screen: {
    title: 'Ein Fehler ist aufgetreten',
    subtitle:
      'Ihre Daten können nicht angezeigt werden. Keine Sorge, Ihre Wallet und Ihr Guthaben sind sicher.',
    try_again_button: 'Erneut versuchen',
    submit_ticket_1: 'Bitte melden Sie das Problem, damit wir es beheben können:',
    submit_ticket_2: 'Machen Sie einen Screenshot von diesem Bildschirm.',
    submit_ticket_3: 'Kopieren Sie',
    submit_ticket_4: 'die Fehlermeldung in die Zwischenablage.',
    submit_ticket_5: 'Stellen Sie eine Anfrage, und zwar',
    submit_ticket_6: 'hier.',
    submit_ticket_7: 'Bitte fügen Sie die Fehlermeldung und den Screenshot bei.',
    save_seedphrase_1: 'Wenn der Fehler bestehen bleibt,',
    save_seedphrase_2: 'sichern Sie Ihre Wiederherstellungsphrase',
    save_seedphrase_3:
      'und installieren Sie die App neu. Achtung: Ohne Ihre Wiederherstellungsphrase können Sie Ihre Wallet NICHT zurückholen.',
    copied_clipboard: 'In die Zwischenablage kopiert',
    ok: 'OK',
  },
  whats_new: {
    title: 'Das ist neu',
    feature_security_settings_title: 'Verbesserte Sicherheitseinstellungen',
    feature_security_settings_text:
      'Unter Einstellungen > Sicherheit & Datenschutz können Sie jetzt Ihr Vexel-Passwort ändern und nachlesen, wie Sie die Wiederherstellungsphrase Ihrer Wallet sichern.',
    feature_security_settings_button: 'In den Einstellungen ansehen',
  },
  invalid_network: {
    title: 'Die Chain-ID für das eigene Netzwerk \n %{network} \n muss neu eingegeben werden.',
    message:
      'Zum Schutz vor bösartigen oder fehlerhaften Netzwerkanbietern brauchen jetzt alle eigenen Netzwerke eine Chain-ID.',
    hint: 'Die Chain-IDs der gängigsten Netzwerke finden Sie auf ',
    edit_network_button: 'Netzwerk bearbeiten',
    cancel: 'Abbrechen',
  },
  switch_custom_network: {
    title_existing_network: 'Möchten Sie das Netzwerk wechseln?',
    title_new_network: 'Neues Netzwerk hinzugefügt',
    switch_warning: 'Vexel wechselt damit zu einem Netzwerk, das Sie schon hinzugefügt haben:',
    available: 'steht jetzt in der Netzwerkliste.',
    cancel: 'Abbrechen',
    switch: 'Netzwerk wechseln',
  },
  add_custom_network: {
    title: 'Darf diese Website ein Netzwerk hinzufügen?',
    warning: 'Damit lässt sich dieses Netzwerk in Vexel verwenden.',
    warning_subtext_1: 'Vexel prüft weder eigene Netzwerke noch deren Sicherheit.',
    warning_subtext_2: 'Erfahren Sie mehr über',
    warning_subtext_3: 'Betrug und Sicherheitsrisiken in Netzwerken',
    display_name: 'Anzeigename',
    chain_id: 'Chain-ID',
    network_url: 'Netzwerk-URL',
    currency_symbol: 'Währungssymbol',
    block_explorer_url: 'URL des Block-Explorers',
    details_title: 'Netzwerkdetails',
    unrecognized_chain: 'Dieses eigene Netzwerk ist unbekannt',
    invalid_chain: 'Die Angabe %{rpcUrl} für diese Chain-ID passt nicht zum Eintrag auf chainid.network',
    alert_recommend: 'Wir empfehlen Ihnen,',
    alert_verify: 'die Chain-ID zu prüfen',
    cancel: 'Abbrechen',
    approve: 'Zulassen',
  },
  media_player: { loading: 'Wird geladen...', not_found: 'Medium nicht gefunden' },
  edit_gas_fee_eip1559: {
    advanced_options: 'Erweiterte Optionen',
    gas_limit: 'Gaslimit',
    max_priority_fee: 'Max. Prioritätsgebühr',
    max_fee: 'Höchstgebühr',
    estimate: 'Schätzung',
    save: 'Speichern',
    submit: 'Absenden',
    max_priority_fee_low: 'Die max. Prioritätsgebühr ist für die aktuelle Netzwerklage niedrig',
    max_priority_fee_high: 'Die max. Prioritätsgebühr ist höher als nötig',
    max_priority_fee_speed_up_low:
      'Die max. Prioritätsgebühr muss mindestens {{speed_up_floor_value}} GWEI betragen (10 % mehr als bei der ursprünglichen Transaktion)',
    max_priority_fee_cancel_low:
      'Die max. Prioritätsgebühr muss mindestens {{cancel_value}} GWEI betragen (50 % mehr als bei der ursprünglichen Transaktion)',
    max_fee_low: 'Die Höchstgebühr ist für die aktuelle Netzwerklage niedrig',
    max_fee_high: 'Die Höchstgebühr ist höher als nötig',
    max_fee_speed_up_low:
      'Die Höchstgebühr muss mindestens {{speed_up_floor_value}} GWEI betragen (10 % mehr als bei der ursprünglichen Transaktion)',
    max_fee_cancel_low:
      'Die Höchstgebühr muss mindestens {{cancel_value}} GWEI betragen (50 % mehr als bei der ursprünglichen Transaktion)',
    learn_more_gas_limit:
      'Das Gaslimit gibt an, wie viele Gaseinheiten Sie höchstens verbrauchen möchten. Mit den Gaseinheiten werden „Max. Prioritätsgebühr“ und „Höchstgebühr“ multipliziert.',
    learn_more_max_priority_fee:
      'Die max. Prioritätsgebühr (auch „Miner-Trinkgeld“ genannt) geht direkt an die Miner. Dafür verarbeiten sie Ihre Transaktion früher.',
    learn_more_max_fee:
      'Die Höchstgebühr ist das, was Sie höchstens zahlen (Grundgebühr + Prioritätsgebühr).',
    learn_more_new_gas_fee:
      'Wir haben die Gasgebühr an die aktuelle Netzwerklage angepasst und um mindestens 10 % erhöht (vom Netzwerk verlangt). ',
    learn_more_cancel_gas_fee:
      'Wir haben die Gasgebühr an die aktuelle Netzwerklage angepasst und um mindestens 50 % erhöht (vom Netzwerk verlangt). ',
    low: 'Niedrig',
    medium: 'Mittel',
    high: 'Hoch',
    edit_priority: 'Priorität ändern',
    speed_up_transaction: 'Transaktion beschleunigen',
    cancel_transaction: 'Transaktion abbrechen',
    new_gas_fee: 'Neue Gasgebühr',
    edit_suggested_gas_fee: 'Vorgeschlagene Gasgebühr bearbeiten',
    gas_price: 'Gaspreis',
    learn_more_gas_limit_legacy:
      'Das Gaslimit gibt an, wie viele Gaseinheiten Sie höchstens verbrauchen möchten. Mit den Gaseinheiten wird der „Gaspreis“ multipliziert.',
    learn_more_gas_price:
      'Dieses Netzwerk verlangt einen „Gaspreis“. Er ist das, was Sie höchstens pro Gaseinheit zahlen.',
    gas_price_low: 'Der Gaspreis ist für die aktuelle Netzwerklage niedrig',
    gas_price_high: 'Der Gaspreis ist höher als nötig',
    recommended_gas_fee: 'Empfohlene Gasgebühr',
    swaps_warning:
      'Beim Tauschen kommt es sehr auf die Zeit an. „Hoch“ hilft, Verluste durch Marktbewegungen zu vermeiden.',
    priority_fee_at_least_0_error: 'Die Prioritätsgebühr muss mindestens 1 GWEI betragen',
    learn_more: {
      title: 'Wie wähle ich richtig?',
      intro:
        'Die passende Gebühr hängt davon ab, wie ausgelastet das Netzwerk ist und wie eilig Ihre Transaktion ist.',
      high_label: 'Hoch',
      high_text:
        'Eine höhere Gebühr für eilige Transaktionen, etwa einen Tausch. Sie werden meist als Erste verarbeitet.',
      medium_label: 'Mittel',
      medium_text:
        'Die übliche Gebühr für alltägliche Transaktionen. Sie werden meist ohne langes Warten verarbeitet.',
      low_label: 'Niedrig',
      low_text:
        'Eine niedrigere Gebühr für Transaktionen, die warten können. Wann sie verarbeitet werden, ist schwer zu sagen.',
      link: 'Mehr über die Wahl der Gasgebühr.',
    },
  },
  transaction_review_eip1559: {
    estimated_gas_fee: 'Geschätzte Gasgebühr',
    suggested_gas_fee: 'Von %{origin} vorgeschlagene Gasgebühr',
    max_fee: 'Höchstgebühr',
    total: 'Gesamt',
    max_amount: 'Höchstbetrag',
    estimated_gas_fee_tooltip: 'Was sind Gasgebühren?',
    estimated_gas_fee_tooltip_text_1:
      'Gasgebühren gehen an Krypto-Miner. Diese verarbeiten die Transaktionen im',
    estimated_gas_fee_tooltip_text_2: ' auf Ethereum beruhenden',
    estimated_gas_fee_tooltip_text_3: ' Netzwerk.',
    estimated_gas_fee_tooltip_text_4: 'Vexel verdient nichts an Gasgebühren.',
    estimated_gas_fee_tooltip_text_5:
      'Gasgebühren werden vom Netzwerk bestimmt und schwanken je nach Auslastung und Aufwand der Transaktion.',
    learn_more: 'Mehr über Gasgebühren',
    legacy_gas_suggestion_tooltip:
      'Dieser Vorschlag beruht auf einem älteren Schätzverfahren und kann ungenau sein.',
  },
  times_eip1559: {
    unknown: 'Verarbeitungsdauer unbekannt',
    maybe: 'Vielleicht in',
    likely: 'Wahrscheinlich in <',
    likely_in: 'Wahrscheinlich in ',
    very_likely: 'Sehr wahrscheinlich in <',
    at_least: 'Mindestens',
    less_than: 'Weniger als',
    warning_unknown:
      'Ihre Höchstgebühr oder max. Prioritätsgebühr ist für die aktuelle Marktlage womöglich zu niedrig. Wir wissen nicht, wann (oder ob) Ihre Transaktion verarbeitet wird.',
    warning_low:
      'Das senkt Ihre Höchstgebühr. Steigt aber die Auslastung des Netzwerks, kann sich Ihre Transaktion verzögern oder fehlschlagen.',
    warning_low_title: 'Niedrige Priorität',
    warning_unknown_title: 'Verarbeitungsdauer unbekannt',
  },
  review_prompt: {
    high_fees: 'Warum sind die Gebühren so hoch?',
    missing_tokens: 'Mir fehlen Token...',
    swap_issues: 'Ich kann nicht tauschen...',
    mobile_sentiment: 'Wie gefällt Ihnen die Vexel-App?',
    sentiment_good_face: '😀',
    sentiment_bad_face: '☹️',
    sentiment_good: 'Sehr gut!',
    sentiment_bad: 'Nicht so gut...',
    help_title: 'Oh nein! Können wir helfen?',
    help_description_1: 'Wir sind für Sie da! Lesen Sie die häufigen Fragen unten oder ',
    help_description_2: 'wenden Sie sich an den Support',
    help_description_3: ' – wir helfen gern!',
  },
  nickname: {
    add_nickname: 'Spitznamen hinzufügen',
    edit_nickname: 'Spitznamen bearbeiten',
    save_nickname: 'Bestätigen',
    address: 'Adresse',
    name: 'Spitzname',
    name_placeholder: 'Geben Sie dieser Adresse einen Spitznamen',
    contract: 'Vertrag',
    nickname: 'Spitzname',
  },
  network_information: {
    things_to_keep_in_mind: 'Gut zu wissen',
    testnet_network: 'Testnetz {{type}}',
    first_description:
      'Der native Token dieses Netzwerks ist {{ticker}}. Mit ihm werden die Gasgebühren bezahlt.',
    second_description:
      'Wenn Sie Werte direkt von einem Netzwerk in ein anderes senden, können sie für immer verloren gehen. Verwenden Sie unbedingt eine Bridge.',
    third_description: 'Ihre Token erscheinen womöglich nicht automatisch in Ihrer Wallet.',
    private_network:
      'Dieses Netzwerk ist unbekannt und verwendet womöglich einen besonderen Token für Gasgebühren.',
    unknown_network: 'Unbekanntes Netzwerk',
    switched_network: 'Sie sind jetzt im Netzwerk',
    learn_more: 'Mehr erfahren',
    add_token_manually: 'Fügen Sie sie von Hand hinzu.',
    got_it: 'Verstanden',
    learn_more_url: documentationUrl,
    enable_token_detection: 'Automatische Token-Erkennung aktivieren',
    token_detection_mainnet_title:
      'Die Token-Erkennung ist aktiv, daher erscheinen viele Token automatisch in Ihrer Wallet.',
    token_detection_mainnet_link: 'Sie können Token auch von Hand hinzufügen.',
    or: 'oder',
    add_token: 'Token hinzufügen',
    error_title: 'Hoppla! Etwas ist schiefgelaufen.',
    error_message:
      'Die Netzwerkinformationen konnten nicht geladen werden. Bitte versuchen Sie es später erneut.',
    private_network_third_description:
      'Senden Sie in dieses Netzwerk nur, was Sie notfalls verlieren können.',
  },
};

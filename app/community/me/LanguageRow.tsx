import { useRef } from 'react';
import { chooseLanguage } from 'app/components/chooseLanguage';
import { DropdownSelect, type DropdownSelectHandle } from 'app/components/UI/inputs/DropdownSelect';
import { Chevron } from 'app/components/UI/menus/Chevron';
import { SettingsIconRow } from 'app/components/UI/menus/SettingsIconRow';
import { languageChoices } from 'app/i18n/languageChoices';
import { strings } from 'app/i18n/strings';
import { useLocale } from 'app/i18n/useLocale';

/** Opens the list of languages. */
export function LanguageRow() {
  const list = useRef<DropdownSelectHandle>(null);
  const locale = useLocale();
  return (
    <>
      <SettingsIconRow
        text={strings('borvik.name5')}
        icon={<Chevron />}
        onClickCallback={() => list.current?.open()}
      />
      <DropdownSelect
        ref={list}
        isListOnly
        label={strings('borvik.selectlang')}
        options={languageChoices}
        selectedValue={locale.replace('-', '_')}
        onValueChange={chooseLanguage}
      />
    </>
  );
}

/*
 * Offers the supported countries in a searchable sheet opened by a flag button. The list and its
 * search function are built once, when the module loads. The component itself keeps only whether
 * the sheet is open; the chosen code belongs to the caller.
 */
import { useModalVisibility } from 'app/components/hooks/useModalVisibility';
import { CaretPillButton } from 'app/components/UI/buttons/CaretPillButton';
import { fuzzySearch } from 'app/components/UI/sheets/fuzzySearch';
import { SearchSheet } from 'app/components/UI/sheets/SearchSheet';
import { strings } from 'app/i18n/strings';
import { Flag } from '../../parts/Flag';
import { SUPPORTED_COUNTRIES } from './countries';

/**
 * In the country table `label` holds the flag and `name` the words. The sheet's items use `label`
 * for the readable name, so the two are swapped over here.
 */
const items = Object.values(SUPPORTED_COUNTRIES).map(({ code, currency, name, label: flag }) => ({
  key: code,
  label: name,
  currency,
  flag,
  picture: <Flag emoji={flag} />,
}));

/**
 * The key is the country code, so a search can hit the code or the currency as well as the name.
 */
const find = fuzzySearch({ keys: ['label', 'currency', 'key', 'flag'], threshold: 0.45 });

interface CountrySelectorProps {
  selectedCountry: string;
  setCountry: (code: string) => void;
}

/** The flag of the country where the card is registered, and the list from which it is chosen. */
export function CountrySelector({ selectedCountry, setCountry }: CountrySelectorProps) {
  const [isVisible, , show, hide] = useModalVisibility();
  // Undefined for a code that is not in the table; the button then shows the warning sign and has
  // no accessibility label.
  const country = SUPPORTED_COUNTRIES[selectedCountry];
  return (
    <>
      <CaretPillButton testID="wyre-country" accessibilityLabel={country?.name} onPress={show}>
        <Flag emoji={country?.label ?? '⚠️'} size={18} />
      </CaretPillButton>
      <SearchSheet
        isVisible={isVisible}
        onClose={hide}
        title={strings('fiat_on_ramp.supported_countries')}
        description={strings('fiat_on_ramp.select_card_country')}
        placeholder={strings('fiat_on_ramp.search_country')}
        emptyText={searchString => strings('fiat_on_ramp.no_countries_result', { searchString })}
        items={items}
        find={find}
        selectedKey={selectedCountry}
        onSelect={({ key }) => {
          setCountry(key);
          hide();
        }}
      />
    </>
  );
}

import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { TextField } from 'app/components/UI/inputs/TextField';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { MOST_DECIMALS } from 'kit/controllers/TokensController';
import { importToken } from './importAsset';
import { ImportFrame } from './ImportFrame';
import { useContractAddress } from './useContractAddress';

interface Particulars {
  symbol: string;
  decimals: string;
  /** What the contract has told. Nobody types over that. */
  told?: { symbol: string };
}

const empty: Particulars = { symbol: '', decimals: '' };

async function lookUp(address: string): Promise<Particulars> {
  const { AssetsContractController: contracts } = Engine.context;
  const [decimals, symbol] = await Promise.all([
    contracts.getERC20TokenDecimals(address),
    contracts.getERC721AssetSymbol(address).catch(() => ''),
  ]);
  return { symbol, decimals: String(decimals), told: { symbol } };
}

function decimalsWarning(decimals: string): string | undefined {
  if (!decimals) return strings('token.decimals_cant_be_empty');
  if (Number(decimals) > MOST_DECIMALS) return strings('token.too_many_decimals', { most: MOST_DECIMALS });
  return undefined;
}

/** Imports a token by the address of its contract, which tells the rest if it can. */
export function CustomTokenForm({ onDone }: { onDone: () => void }) {
  const contract = useContractAddress('token');
  const [particulars, setParticulars] = useState(empty);
  const [checked, setChecked] = useState({ symbol: false, decimals: false });
  const [busy, run] = useBusy();
  const symbolInput = useRef<TextInput>(null);
  const decimalsInput = useRef<TextInput>(null);

  const { address } = contract;
  const { decimals } = particulars;
  const symbol = particulars.symbol.trim();
  const warningSymbol = symbol ? undefined : strings('token.symbol_cant_be_empty');
  const warningDecimals = decimalsWarning(decimals);

  const changeAddress = (text: string) => {
    contract.field.onChangeText(text);
    if (particulars.told && text.trim() !== address) setParticulars(empty);
  };
  const fillIn = async () => {
    if (!(await contract.check())) return;
    const found = await lookUp(address).catch(() => undefined);
    if (found && contract.isStillShown())
      setParticulars(typed => ({ ...found, symbol: found.symbol || typed.symbol }));
  };
  const submit = () =>
    void run(async () => {
      setChecked({ symbol: true, decimals: true });
      if (!(await contract.check()) || warningSymbol || warningDecimals) return;
      if (await importToken({ address, symbol, decimals }, 'Custom token')) onDone();
    });

  return (
    <ImportFrame
      kind="token"
      disabled={!address || !symbol || !decimals}
      busy={busy}
      onImport={submit}
      onCancel={onDone}
    >
      <TextField
        {...contract.field}
        label={strings('token.token_address')}
        onChangeText={changeAddress}
        onBlur={() => void fillIn()}
        onSubmitEditing={() => symbolInput.current?.focus()}
      />
      <TextField
        ref={symbolInput}
        label={strings('token.token_symbol')}
        placeholder="GNO"
        autoCapitalize="characters"
        autoCorrect={false}
        returnKeyType="next"
        readOnly={!!particulars.told?.symbol}
        value={particulars.symbol}
        error={checked.symbol && warningSymbol}
        onChangeText={text => setParticulars({ ...particulars, symbol: text })}
        onBlur={() => setChecked(before => ({ ...before, symbol: true }))}
        onSubmitEditing={() => decimalsInput.current?.focus()}
      />
      <TextField
        ref={decimalsInput}
        label={strings('token.token_precision')}
        placeholder="18"
        inputMode="numeric"
        maxLength={2}
        readOnly={!!particulars.told}
        value={decimals}
        error={checked.decimals && warningDecimals}
        onChangeText={text => setParticulars({ ...particulars, decimals: text.replace(/\D/g, '') })}
        onBlur={() => setChecked(before => ({ ...before, decimals: true }))}
        onSubmitEditing={submit}
      />
    </ImportFrame>
  );
}

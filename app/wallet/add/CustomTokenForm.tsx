import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { TextField } from 'app/components/UI/inputs/TextField';
import { AppLogger } from 'app/engine/AppLogger';
import { Engine } from 'app/engine/Engine';
import { strings } from 'app/i18n/strings';
import { MOST_DECIMALS } from 'kit/controllers/TokensController';
import { importToken } from './importAsset';
import { ImportFrame } from './ImportFrame';
import { useContractAddress } from './useContractAddress';

interface Particulars {
  symbol: string;
  decimals: string;
  /** The decimals came from the contract. They decide how much is sent, so nobody types over them. */
  isLookedUp?: boolean;
}

const empty: Particulars = { symbol: '', decimals: '' };

async function lookUp(address: string): Promise<Particulars> {
  const { AssetsContractController: contracts } = Engine.context;
  const [decimals, symbol] = await Promise.all([
    contracts.getERC20TokenDecimals(address),
    contracts.getERC721AssetSymbol(address).catch(() => ''),
  ]);
  return { symbol, decimals: String(decimals), isLookedUp: true };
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
    if (particulars.isLookedUp && text.trim() !== address) setParticulars(empty);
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
      // Looks the token up again, in case that has not happened yet: the contract's values override what was typed.
      const told = await lookUp(address).catch(() => undefined);
      if (!contract.isStillShown()) return;
      await importToken({ address, symbol, decimals: told?.decimals ?? decimals }, 'Custom token');
      onDone();
    }).catch(error => AppLogger.error(error, 'The token cannot be imported'));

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
        readOnly={particulars.isLookedUp}
        value={decimals}
        error={checked.decimals && warningDecimals}
        onChangeText={text => setParticulars({ ...particulars, decimals: text.replace(/\D/g, '') })}
        onBlur={() => setChecked(before => ({ ...before, decimals: true }))}
        onSubmitEditing={submit}
      />
    </ImportFrame>
  );
}

import { useRef, useState } from 'react';
import type { TextInput } from 'react-native';
import { useBusy } from 'app/components/hooks/useBusy';
import { TextField } from 'app/components/UI/inputs/TextField';
import { strings } from 'app/i18n/strings';
import type { CollectibleContract } from 'kit/controllers/CollectiblesController';
import { importCollectible } from './importAsset';
import { ImportFrame } from './ImportFrame';
import { useContractAddress } from './useContractAddress';

interface CustomCollectibleFormProps {
  collectibleContract?: CollectibleContract;
  onDone: () => void;
}

/** Imports a collectible that the account holds, by its contract and its id. */
export function CustomCollectibleForm({ collectibleContract, onDone }: CustomCollectibleFormProps) {
  const contract = useContractAddress('collectible', collectibleContract?.address);
  const [tokenId, setTokenId] = useState('');
  const [isIdChecked, setIdChecked] = useState(false);
  const [busy, run] = useBusy();
  const idInput = useRef<TextInput>(null);

  const submit = () =>
    void run(async () => {
      setIdChecked(true);
      if (!(await contract.check()) || !tokenId) return;
      if (await importCollectible(contract.address, tokenId, contract.isStillShown)) onDone();
    });

  return (
    <ImportFrame
      kind="collectible"
      disabled={!contract.address && !tokenId}
      busy={busy}
      onImport={submit}
      onCancel={onDone}
    >
      <TextField
        {...contract.field}
        label={strings('collectible.collectible_address')}
        onBlur={() => void contract.check()}
        onSubmitEditing={() => idInput.current?.focus()}
      />
      <TextField
        ref={idInput}
        label={strings('collectible.collectible_token_id')}
        placeholder={strings('collectible.id_placeholder')}
        inputMode="numeric"
        value={tokenId}
        error={isIdChecked && !tokenId && strings('collectible.token_id_cant_be_empty')}
        onChangeText={text => setTokenId(text.trim())}
        onBlur={() => setIdChecked(true)}
        onSubmitEditing={submit}
      />
    </ImportFrame>
  );
}

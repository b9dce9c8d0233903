import { useState } from 'react';
import { useSelector } from 'react-redux';
import { useBusy } from 'app/components/hooks/useBusy';
import { strings } from 'app/i18n/strings';
import type { RootState } from 'app/store/RootState';
import { findNodeFault } from './findNodeFault';
import {
  completeExplorerUrl,
  findChainIdFault,
  findRpcUrlFault,
  openNetwork,
  type NetworkEntries,
} from './networkEntries';

type Field = keyof NetworkEntries;

/** The fields of a network and what is wrong with them. `onPassed` gets entries that the node has confirmed. */
export function useNetworkForm(network: string | undefined, onPassed: (entries: NetworkEntries) => void) {
  const saved = useSelector(
    ({ engine }: RootState) => engine.backgroundState.PreferencesController.frequentRpcList,
  );
  const [opened] = useState(() => openNetwork(network, saved));
  const [entries, setEntries] = useState(opened.entries);
  /**
   * The fields that have lost focus since their last change. Only those show errors, so that typing is not interrupted.
   */
  const [judged, setJudged] = useState<Partial<Record<Field, boolean>>>({ rpcUrl: opened.mode === 'edit' });
  const [nodeFault, setNodeFault] = useState<string>();
  const [isChecking, run] = useBusy();

  const { mode } = opened;
  const urlFault = findRpcUrlFault(entries.rpcUrl, saved, mode === 'edit' ? network : undefined);
  const chainIdFault = findChainIdFault(entries.chainId);
  const blockExplorerUrl = completeExplorerUrl(entries.blockExplorerUrl);
  const warnings: Partial<Record<Field, string>> = {
    rpcUrl: judged.rpcUrl && mode !== 'view' ? urlFault : undefined,
    chainId: (judged.chainId && chainIdFault) || nodeFault,
    blockExplorerUrl:
      judged.blockExplorerUrl && blockExplorerUrl === undefined
        ? strings('app_settings.invalid_block_explorer_url')
        : undefined,
  };
  const isChanged = JSON.stringify(entries) !== JSON.stringify(opened.entries);
  // A node that did not answer may be asked again.
  const canSubmit = isChanged && !urlFault && !!entries.chainId && !(judged.chainId && chainIdFault);

  return {
    mode,
    entries,
    warnings,
    canSubmit,
    isChecking,

    change(field: Field, text: string) {
      setEntries(before => ({ ...before, [field]: text }));
      setJudged(before => ({ ...before, [field]: false }));
      if (field === 'rpcUrl' || field === 'chainId') setNodeFault(undefined);
    },

    leave: (field: Field) => setJudged(before => ({ ...before, [field]: true })),

    submit: () =>
      run(async () => {
        if (!isChanged) return;
        setJudged({ rpcUrl: true, chainId: true, blockExplorerUrl: true });
        if (urlFault || chainIdFault || blockExplorerUrl === undefined) return;
        const fault = await findNodeFault(entries.rpcUrl, entries.chainId);
        setNodeFault(fault);
        if (fault) return;
        // The URL is about to be saved, so the form must not flag it as a duplicate.
        setJudged({});
        onPassed({ ...entries, blockExplorerUrl });
      }),
  };
}

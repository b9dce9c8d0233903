import { useEffect, useMemo, useRef, useState } from 'react';
import { useSelector } from 'react-redux';
import { Engine } from 'app/engine/Engine';
import { collectibleContractsSelector, collectiblesSelector } from 'app/store/slices/collectibles';
import { chainIdSelector, selectedAddressSelector } from 'app/store/slices/engine';
import { currentHolder } from '../currentHolder';
import { storedGroups, type ContractGroup } from './contractGroups';
import { convertTokenIds } from './convertTokenIds';
import { discoverCollectibles } from './discoverCollectibles';

/** Contracts arrive one by one: the search that follows them waits for the last. */
const QUIET_TIME = 1000;

/** The account's collectibles by contract, searched for as needed. Nothing while a first search has found none yet. */
export function useContractGroups(): ContractGroup[] | undefined {
  const contracts = useSelector(collectibleContractsSelector);
  const collectibles = useSelector(collectiblesSelector);
  const whose = `${useSelector(chainIdSelector)}/${useSelector(selectedAddressSelector)}`;
  const [indexed, setIndexed] = useState<{ whose: string; groups: ContractGroup[] }>();
  const [searched, setSearched] = useState<string>();
  const asked = useRef<string>(undefined);

  useEffect(convertTokenIds, [collectibles]);
  useEffect(() => {
    const search = async () => {
      asked.current = whose;
      const holder = currentHolder();
      void Engine.context.CollectibleDetectionController.detectCollectibles();
      await discoverCollectibles(holder, groups => setIndexed({ whose, groups }));
      if (holder.isCurrent()) setSearched(whose);
    };
    const timer = setTimeout(search, asked.current === whose ? QUIET_TIME : 0);
    return () => clearTimeout(timer);
  }, [whose, contracts]);

  const stored = useMemo(() => storedGroups(contracts, collectibles), [contracts, collectibles]);
  if (stored.length) return stored;
  if (indexed?.whose === whose && indexed.groups.length) return indexed.groups;
  return searched === whose ? stored : undefined;
}

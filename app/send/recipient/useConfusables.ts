import { useEffect, useState } from 'react';

export interface Confusables {
  /** The characters, in the order of the name. */
  collection: string[];
  explanations: string[];
  hasZeroWidth: boolean;
}

const none: Confusables = { collection: [], explanations: [], hasZeroWidth: false };

/** The look-alike characters of a name. Their table is large, so it is loaded when the first name is checked. */
export function useConfusables(name?: string): Confusables {
  const [found, setFound] = useState<Confusables & { name: string }>();
  useEffect(() => {
    if (!name) return undefined;
    let isHere = true;
    void import('./confusables').then(
      ({ collectConfusables, getConfusablesExplanations, hasZeroWidthPoints }) => {
        const collection = collectConfusables(name);
        const explanations = getConfusablesExplanations(collection);
        const hasZeroWidth = collection.some(hasZeroWidthPoints);
        if (isHere) setFound({ name, collection, explanations, hasZeroWidth });
      },
    );
    return () => {
      isHere = false;
    };
  }, [name]);
  return found && found.name === name ? found : none;
}

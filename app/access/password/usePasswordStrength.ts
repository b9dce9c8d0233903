import { useEffect, useState } from 'react';

type Rate = (password: string) => number;

/** The dictionary of common passwords is large, so it is loaded when the first password is typed. */
const loadRater = async (): Promise<Rate> => {
  const [{ ZxcvbnFactory }, { adjacencyGraphs, dictionary }] = await Promise.all([
    import('@zxcvbn-ts/core'),
    import('@zxcvbn-ts/language-common'),
  ]);
  const rater = new ZxcvbnFactory({ graphs: adjacencyGraphs, dictionary });
  return password => rater.check(password).score;
};

let rater: Promise<Rate> | undefined;

/** How hard a password is to guess, from 0 to 4. */
async function ratePassword(password: string): Promise<number> {
  rater ??= loadRater();
  return (await rater)(password);
}

/** The strength of what is typed now; nothing while it is empty. */
export function usePasswordStrength(password: string): number | undefined {
  const [rated, setRated] = useState<{ password: string; score: number }>();
  useEffect(() => {
    if (!password) return undefined;
    let current = true;
    // The strength is only a hint, so a failure to rate it is ignored.
    ratePassword(password).then(
      score => current && setRated({ password, score }),
      () => undefined,
    );
    return () => {
      current = false;
    };
  }, [password]);
  return password && rated ? rated.score : undefined;
}

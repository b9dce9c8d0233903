import { useState } from 'react';

/** A new password, its confirmation, and the tick that says nobody can recover it. */
export function useNewPassword() {
  const [password, setPassword] = useState('');
  const [confirmPassword, setConfirmPassword] = useState('');
  const [isSelected, setIsSelected] = useState(false);
  const matches = password !== '' && password === confirmPassword;
  return {
    password,
    setPassword,
    confirmPassword,
    setConfirmPassword,
    isSelected,
    setIsSelected,
    matches,
    isComplete: matches && isSelected,
  };
}

export type NewPasswordForm = ReturnType<typeof useNewPassword>;

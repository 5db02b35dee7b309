import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { KVButton } from '@/design-system/KVButton';
import { SubScreenView } from '@/design-system/SubScreenView';

type Props = { buttonText: string; onPress: () => unknown; children: ReactNode };

/** A promotion that scrolls, with a button below it. */
export const EventPage = ({ buttonText, onPress, children }: Props) => (
  <SubScreenView>
    <ScrollView>{children}</ScrollView>
    <KVButton text={buttonText} onPress={onPress} />
  </SubScreenView>
);

import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';

type Props<Data> = Pick<KVNavigationHeaderProps, 'navigation'> & {
  title: string;
  /** The title with its particle, for the message after a failure: "제원을". */
  what: string;
  query: { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };
  children: (data: Data) => ReactNode;
};

/** A full list of specs or options, opened from a car's page. */
export const SpecPage = <Data,>({ navigation, title, what, query, children }: Props<Data>) => (
  <SubScreenView>
    <KVNavigationHeader navigation={navigation} options={{ title }} />
    <Loaded query={query} what={what}>
      {(data) => <ScrollView>{children(data)}</ScrollView>}
    </Loaded>
  </SubScreenView>
);

import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { Loaded } from '@/design-system/Loaded';
import { SubScreenView } from '@/design-system/SubScreenView';

type Props<Data> = Pick<KVNavigationHeaderProps, 'navigation'> & {
  title: string;
  /** The same with its particle, for when it cannot be had. */
  what: string;
  query: { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };
  children: (data: Data) => ReactNode;
};

/** A page with everything of which the car's own page shows the first. */
export const SpecPage = <Data,>({ navigation, title, what, query, children }: Props<Data>) => (
  <SubScreenView>
    <KVNavigationHeader navigation={navigation} options={{ title }} />
    <Loaded query={query} what={what}>
      {(data) => <ScrollView>{children(data)}</ScrollView>}
    </Loaded>
  </SubScreenView>
);

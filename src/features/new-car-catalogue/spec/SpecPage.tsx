import type { ReactNode } from 'react';
import { ScrollView } from 'react-native';
import { KVNavigationHeader, type KVNavigationHeaderProps } from '@/design-system/KVNavigationHeader';
import { QueryView } from '@/design-system/QueryView';
import { SubScreenView } from '@/design-system/SubScreenView';

type Props<Data> = Pick<KVNavigationHeaderProps, 'navigation'> & {
  title: string;
  /** The title with its particle, for the message after a failure: "제원을". */
  errorSubject: string;
  query: { data: Data | undefined; isLoadingError: boolean; refetch: () => unknown };
  children: (data: Data) => ReactNode;
};

/** A full list of specs or options, opened from a car's page. */
export const SpecPage = <Data,>({ navigation, title, errorSubject, query, children }: Props<Data>) => (
  <SubScreenView>
    <KVNavigationHeader navigation={navigation} options={{ title }} />
    <QueryView query={query} errorSubject={errorSubject}>
      {(data) => <ScrollView>{children(data)}</ScrollView>}
    </QueryView>
  </SubScreenView>
);

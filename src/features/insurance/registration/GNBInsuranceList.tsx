import { useQuery } from '@tanstack/react-query';
import { FlatList } from 'react-native';
import { insurersQuery } from '@/api/queries/insurers';
import type { InsuranceCompany } from '@/api/rest/driver.types';
import { InsurerPicture } from '@/design-system/InsurerPicture';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';

type Props = { selected?: InsuranceCompany; onPress: (insurer: InsuranceCompany) => unknown };

/** The list of insurers to choose one from. */
export function GNBInsuranceList({ selected, onPress }: Props) {
  const { data: insurers } = useQuery(insurersQuery);
  return (
    <FlatList
      data={insurers}
      keyExtractor={({ insuranceCompanyId }, index) => `${insuranceCompanyId}_${index}`}
      renderItem={({ item }) => (
        <ListSelectableLabel
          text={item.name}
          picture={<InsurerPicture logo={item.logoCopy} />}
          selected={item.insuranceCompanyId === selected?.insuranceCompanyId}
          onPress={() => onPress(item)}
        />
      )}
    />
  );
}

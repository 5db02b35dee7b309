import { useQuery } from '@tanstack/react-query';
import { FlatList } from 'react-native';
import { insurerLogo, insurersQuery } from '@/api/queries/insurers';
import type { InsuranceCompany } from '@/api/rest/driver.types';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { Loaded } from '@/design-system/Loaded';

type Props = { selected?: InsuranceCompany; onPress: (insurer: InsuranceCompany) => unknown };

/** Every insurer, to choose one. */
export function GNBInsuranceList({ selected, onPress }: Props) {
  const insurers = useQuery(insurersQuery);
  return (
    <Loaded query={insurers} what="보험사를">
      {(list) => (
        <FlatList
          data={list}
          keyExtractor={({ insuranceCompanyId }, index) => `${insuranceCompanyId}_${index}`}
          renderItem={({ item }) => (
            <ListSelectableLabel
              text={item.name}
              url={insurerLogo(item)}
              selected={item.insuranceCompanyId === selected?.insuranceCompanyId}
              onPress={() => onPress(item)}
            />
          )}
        />
      )}
    </Loaded>
  );
}

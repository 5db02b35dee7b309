import { View } from 'react-native';
import type { VehicleBrand, VehicleGrade, VehicleModel } from '@/api/rest/vehicle.types';
import type { FuelCode } from '@/core/fuel';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { Loading } from '@/design-system/Loading';
import { NotLoaded } from '@/design-system/NotLoaded';
import { CommonCarBrandList } from './CommonCarBrandList';
import { CommonCarModelList } from './CommonCarModelList';
import type { Choices, InputType } from './types';

const FUELS: { id: FuelCode; name: string }[] = [
  { id: 'DIESEL', name: '경유 (디젤)' },
  { id: 'GASOLINE', name: '휘발유' },
  { id: 'LPG', name: 'LPG' },
  { id: 'ELECTRICITY', name: '전기' },
];

type Props = {
  inputType: InputType;
  /** Each list is absent while it loads. */
  brands?: VehicleBrand[];
  models?: VehicleModel[];
  subModels?: VehicleGrade[];
  /** The list that is asked for could not be had: asks anew. */
  onRetry?: () => unknown;
  selectedBrand?: VehicleBrand;
  selectedModel?: VehicleModel;
  selectedSubModel?: VehicleGrade;
  selectedFuelType?: string | null;
  /** Takes what was chosen under its input type: `{ brand }`. */
  onPress: (choice: Partial<Choices>) => unknown;
};

/** What a sheet shows to choose a car's brand, model, grade or fuel from. */
export function CarRegistInfoInputModal(props: Props) {
  const { inputType, brands, models, subModels, onRetry, onPress } = props;
  if (inputType === 'fuelType') {
    return (
      <View>
        {FUELS.map(({ id, name }) => (
          <ListSelectableLabel
            key={id}
            text={name}
            selected={id === props.selectedFuelType}
            onPress={() => onPress({ fuelType: id })}
          />
        ))}
      </View>
    );
  }
  if (inputType === 'brand' && brands) {
    return (
      <CommonCarBrandList
        brands={brands}
        hasSearchInput
        hasFilterLabel
        placeholder="브랜드를 선택해주세요"
        selected={props.selectedBrand}
        onPress={(brand) => onPress({ brand })}
      />
    );
  }
  if (inputType === 'model' && models) {
    return (
      <CommonCarModelList
        models={models}
        hasSearchInput
        placeholder="차량 모델명으로 검색"
        selected={props.selectedModel}
        onPress={(model) => onPress({ model })}
      />
    );
  }
  if (inputType === 'subModel' && subModels) {
    return (
      <CommonCarModelList
        models={subModels}
        selected={props.selectedSubModel}
        onPress={(subModel) => onPress({ subModel })}
      />
    );
  }
  return onRetry ? <NotLoaded what="목록을" onRetry={onRetry} /> : <Loading />;
}

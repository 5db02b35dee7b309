import { View } from 'react-native';
import type { VehicleBrand, VehicleGrade, VehicleModel } from '@/api/rest/vehicle.types';
import type { FuelCode } from '@/core/fuel';
import { ListSelectableLabel } from '@/design-system/ListSelectableLabel';
import { LoadError } from '@/design-system/LoadError';
import { Loading } from '@/design-system/Loading';
import { CommonCarBrandList } from './CommonCarBrandList';
import { CommonCarModelList } from './CommonCarModelList';
import { type Choices, type InputType, NO_GRADE } from './types';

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
  /** Given when the list could not be loaded: loads it again. */
  onRetry?: () => unknown;
  selectedBrand?: VehicleBrand;
  selectedModel?: VehicleModel;
  selectedSubModel?: VehicleGrade;
  selectedFuelType?: string | null;
  /** Gets the choice under its input type: `{ brand }`. */
  onPress: (choice: Partial<Choices>) => unknown;
};

/** The content of the sheet in which a car's brand, model, grade or fuel is chosen. */
export function CarRegistInfoInputModal({
  inputType,
  brands,
  models,
  subModels,
  onRetry,
  selectedBrand,
  selectedModel,
  selectedSubModel,
  selectedFuelType,
  onPress,
}: Props) {
  if (inputType === 'fuelType') {
    return (
      <View>
        {FUELS.map(({ id, name }) => (
          <ListSelectableLabel
            key={id}
            text={name}
            selected={id === selectedFuelType}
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
        selected={selectedBrand}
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
        selected={selectedModel}
        onPress={(model) => onPress({ model })}
      />
    );
  }
  if (inputType === 'subModel' && subModels) {
    return (
      <CommonCarModelList
        models={subModels.length > 0 ? subModels : [NO_GRADE]}
        selected={selectedSubModel}
        onPress={(subModel) => onPress({ subModel })}
      />
    );
  }
  return onRetry ? <LoadError errorSubject="목록을" onRetry={onRetry} /> : <Loading />;
}

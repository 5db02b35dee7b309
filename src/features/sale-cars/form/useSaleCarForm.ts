import { useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { isPaidByMonth } from '@/core/constants/newCar';
import type { SaleCarInfo } from '../routes';
import type { CooperationFormProps } from './CooperationForm';
import type { DealerFormProps } from './DealerForm';
import { formatAmount, INITIAL_FORM, isOverPrice, priceAmountOf, type SaleCarForm } from './saleCarForm';
import {
  type BuyMethodId,
  CONTRACT_PERIOD_LIST,
  IMMEDIATELY_BUY_METHOD_LIST,
  IMMEDIATELY_DEPOSIT_PERCENT_LIST,
  IMMEDIATELY_EMPLOYMENT_LIST,
  IMMEDIATELY_PRICE_FEEDBACK,
  INSTALLMENT_PERIOD_LIST,
  immediatelyCarMixpanelPayMethodEnum,
  LEASE_RENT_PAY_METHOD_LIST,
  type Row,
  type WarrantyId,
} from './terms';

/** The fields whose rows are chosen in a sheet. */
type RowField = 'employment' | 'deposit' | 'contractPeriod' | 'installmentMonth';

/** The lists that the form's one sheet can show, by the field that the chosen row goes to. */
const LISTS: Record<RowField, { headerTitle: string; list: readonly Row[] }> = {
  employment: { headerTitle: '재직구분', list: IMMEDIATELY_EMPLOYMENT_LIST },
  deposit: { headerTitle: '보증조건', list: IMMEDIATELY_DEPOSIT_PERCENT_LIST },
  contractPeriod: { headerTitle: '계약기간', list: CONTRACT_PERIOD_LIST },
  installmentMonth: { headerTitle: '할부기간', list: INSTALLMENT_PERIOD_LIST },
};

/** The state of the form for a car in stock, and the props of its sections. */
export function useSaleCarForm(car: SaleCarInfo, savedForm = INITIAL_FORM) {
  const [form, setForm] = useState(savedForm);
  const [listField, setListField] = useState<RowField>('employment');
  const [isOpen, setIsOpen] = useState(false);
  const { sendEvent } = useAnalytics();
  const change = (part: Partial<SaleCarForm>) => setForm((previous) => ({ ...previous, ...part }));
  /** Returns the `onPress` of a field: it opens the sheet with that field's list. */
  const openList = (field: RowField) => () => {
    setListField(field);
    setIsOpen(true);
  };
  const payMethod = isPaidByMonth(car.sale_type) ? form.warranty?.id : form.buyMethod?.id;
  const sendPayMethodEvent = (id: WarrantyId | BuyMethodId) =>
    sendEvent('NEW_CAR_FORM_PAYMENT_METHOD_CLICK', {
      mixpanel: {
        eventParams: {
          paymentMethod_type: immediatelyCarMixpanelPayMethodEnum[id],
          buyCarService_type: 'immediatePurchase',
        },
      },
    });

  /** For a car that is leased or rented. */
  const cooperationInfo: CooperationFormProps = {
    ...form,
    payMethod: form.warranty,
    onOpenContactPeriod: openList('contractPeriod'),
    onOpenDepositList: openList('deposit'),
    onSelectInsuranceAge: (insuranceAge) => change({ insuranceAge }),
    onSelectAnnualMilage: (annualMilage) => change({ annualMilage }),
    onSelectPayMethod: (id) => {
      change({ warranty: LEASE_RENT_PAY_METHOD_LIST.find((row) => row.id === id) });
      sendPayMethodEvent(id);
    },
  };
  const { INSTALLMENT_OVER_LIMIT, INSTALLMENT_DEFAULT, CASHBACK_OVER_LIMIT, CASHBACK_DEFAULT } =
    IMMEDIATELY_PRICE_FEEDBACK;
  const { installmentMonth, installmentOriginalPrice, isCashback, cashbackPrice } = form;
  /** For a car that is bought. */
  const dealerInfo: DealerFormProps = {
    payMethod: form.buyMethod,
    installmentInfo: {
      installmentMonth,
      installmentOriginalPrice,
      installmentFeedback: isOverPrice(installmentOriginalPrice, car) ? INSTALLMENT_OVER_LIMIT : INSTALLMENT_DEFAULT,
    },
    payInFullInfoInfo: {
      isCashback,
      cashbackPrice,
      cashbackPriceFeedback: isOverPrice(cashbackPrice, car) ? CASHBACK_OVER_LIMIT : CASHBACK_DEFAULT,
    },
    onOpenInstallmentList: openList('installmentMonth'),
    onChangeInstallmentOriginalPrice: (text) => change({ installmentOriginalPrice: formatAmount(text) }),
    onFullInstallmentInfoPriceButtonPress: () =>
      change({ installmentOriginalPrice: priceAmountOf(car) || installmentOriginalPrice }),
    onSelectIsCashback: () => change({ isCashback: !isCashback }),
    onChangeCashbackPrice: (text) => change({ cashbackPrice: formatAmount(text) }),
    onFullCashbackPriceButtonPrice: () => change({ cashbackPrice: priceAmountOf(car) || cashbackPrice }),
    onSelectPayMethod: (id) => {
      change({ buyMethod: IMMEDIATELY_BUY_METHOD_LIST.find((row) => row.id === id) });
      sendPayMethodEvent(id);
    },
  };
  return {
    form,
    payMethod,
    cooperationInfo,
    dealerInfo,
    openEmploymentList: openList('employment'),
    /** Props of the one `NewCarListBottomSheet` that shows all lists. */
    sheet: {
      ...LISTS[listField],
      isVisible: isOpen,
      selectedList: form[listField]?.id ?? '',
      buttonDisabled: !form[listField],
      onPressListItem: (id: string) => change({ [listField]: LISTS[listField].list.find((row) => row.id === id) }),
      onClose: () => setIsOpen(false),
    },
  };
}

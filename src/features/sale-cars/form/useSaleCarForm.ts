import { useState } from 'react';
import { useAnalytics } from '@/api/analytics/useAnalytics';
import { isPaidByMonth } from '@/core/constants/newCar';
import type { SaleCarInfo } from '../routes';
import type { CooperationFormProps } from './CooperationForm';
import type { DealerFormProps } from './DealerForm';
import { firstForm, fullAmount, isOverPrice, type SaleCarForm, typedAmount } from './saleCarForm';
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

type RowField = 'employment' | 'deposit' | 'contractPeriod' | 'installmentMonth';

const SHEETS: Record<RowField, { headerTitle: string; list: readonly Row[] }> = {
  employment: { headerTitle: '재직구분', list: IMMEDIATELY_EMPLOYMENT_LIST },
  deposit: { headerTitle: '보증조건', list: IMMEDIATELY_DEPOSIT_PERCENT_LIST },
  contractPeriod: { headerTitle: '계약기간', list: CONTRACT_PERIOD_LIST },
  installmentMonth: { headerTitle: '할부기간', list: INSTALLMENT_PERIOD_LIST },
};

/** The state of the form for a car in stock, and the props of its sections. */
export function useSaleCarForm(car: SaleCarInfo) {
  const [form, setForm] = useState(() => firstForm(car.sale_type));
  const [field, setField] = useState<RowField>('employment');
  const [isOpen, setIsOpen] = useState(false);
  const { sendEvent } = useAnalytics();
  const change = (part: Partial<SaleCarForm>) => setForm((last) => ({ ...last, ...part }));
  const open = (next: RowField) => () => {
    setField(next);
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

  const cooperationInfo: CooperationFormProps = {
    ...form,
    payMethod: form.warranty,
    onOpenContactPeriod: open('contractPeriod'),
    onOpenDepositList: open('deposit'),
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
    onOpenInstallmentList: open('installmentMonth'),
    onChangeInstallmentOriginalPrice: (text) => change({ installmentOriginalPrice: typedAmount(text) }),
    onFullInstallmentInfoPriceButtonPress: () => change({ installmentOriginalPrice: fullAmount(car) }),
    onSelectIsCashback: () => change({ isCashback: !isCashback }),
    onChangeCashbackPrice: (text) => change({ cashbackPrice: typedAmount(text) }),
    onFullCashbackPriceButtonPrice: () => change({ cashbackPrice: fullAmount(car) }),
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
    openEmploymentList: open('employment'),
    /** Props of the one `NewCarListBottomSheet` that shows all lists. */
    sheet: {
      ...SHEETS[field],
      isVisible: isOpen,
      selectedList: form[field]?.id ?? '',
      buttonDisabled: !form[field],
      onPressListItem: (id: string) => change({ [field]: SHEETS[field].list.find((row) => row.id === id) }),
      onClose: () => setIsOpen(false),
    },
  };
}

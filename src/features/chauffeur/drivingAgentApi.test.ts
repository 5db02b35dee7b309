import { testRequests } from '../../../test/requests';
import { drivingAgentApi } from './drivingAgentApi';

const some = { some: 'fields' };
const at = (method: string, path: string) => `drivingAgentBaseApi ${method} /v2/driving-agent/${path}`;
const trip = { startLatitude: 37.5, startAddress: '학동로 70', stop1Latitude: undefined, endLatitude: 37.4 };

testRequests(
  { drivingAgentApi },
  {
    drivingAgentApi: {
      getDrivingAgentRecentSearchKeyword: [[], at('GET', 'search-keywords')],
      postDrivingAgentRecentSearchKeyword: [[some], at('POST', 'search-keywords'), some],
      deleteDrivingAgentRecentSearchKeyword: [['a/b'], at('DELETE', 'search-keywords/a%2Fb')],
      getDrivingAgentFavoritePlace: [
        [['HOME', 'OFFICE']],
        at('GET', 'search-keywords/favorite?placeTypes=HOME&placeTypes=OFFICE'),
      ],
      toggleDrivingAgentFavoritePlace: [['a'], at('PUT', 'search-keywords/favorite/a')],
      postDrivingAgentFavoritePlace: [[some], at('POST', 'search-keywords/favorite'), some],
      deleteDrivingAgentFavoritePlace: [['a'], at('DELETE', 'search-keywords/a')],
      getDrivingAgentStandardPrice: [
        [trip],
        at('GET', 'calls/standard-prices?startLatitude=37.5&startAddress=학동로 70&endLatitude=37.4'),
      ],
      postDrivingAgentStartCall: [[some], at('POST', 'calls'), some],
      postDrivingAgentCancelCall: [['c1'], at('POST', 'calls/cancel'), { callId: 'c1' }],
      changeDrivingAgentCallPrice: [[some], at('PATCH', 'calls/price'), some],
      getDrivingAgentCallStatus: [[], at('GET', 'calls/latest/status')],
      postDrivingAgentRegisterUser: [[some], at('POST', 'auth/registration'), some],
      getDrivingAgentAuthData: [[], at('GET', 'auth')],
      getDrivingAgentTermsData: [[], at('GET', 'auth/terms')],
      postDrivingAgentRetryPayment: [[{ callId: 'c1' }], at('POST', 'payments/calls/c1/retry'), {}],
      getUsageList: [[{ page: 0, size: 20 }], at('GET', 'calls?page=0&size=20')],
      getUsageDetail: [['c1'], at('GET', 'calls/c1')],
      getRecentCallLocationList: [[{ locationType: 'ARRIVAL', limit: 3 }], at('GET', 'locations/ARRIVAL?limit=3')],
      resetCallRestriction: [['EXPIRATION'], at('PATCH', 'restrictions/EXPIRATION')],
    },
  },
);

import { testRequests } from '../../../test/requests';
import { drivingAgentApi } from './drivingAgentApi';

const some = { some: 'fields' };
const at = (method: string, path: string) => `drivingAgentBaseApi ${method} /v2/driving-agent/${path}`;
const trip = { startLatitude: 37.5, startAddress: '학동로 70', stop1Latitude: undefined, endLatitude: 37.4 };

testRequests(
  { drivingAgentApi },
  {
    drivingAgentApi: {
      getDrivingAgentRecentSearchKeyword: [[], at('GET', 'search-keywords'), 'body'],
      postDrivingAgentRecentSearchKeyword: [[some], at('POST', 'search-keywords'), 'body', some],
      deleteDrivingAgentRecentSearchKeyword: [['a/b'], at('DELETE', 'search-keywords/a%2Fb'), 'body'],
      getDrivingAgentFavoritePlace: [
        [['HOME', 'OFFICE']],
        at('GET', 'search-keywords/favorite?placeTypes=HOME&placeTypes=OFFICE'),
        'body',
      ],
      toggleDrivingAgentFavoritePlace: [['a'], at('PUT', 'search-keywords/favorite/a'), 'body'],
      postDrivingAgentFavoritePlace: [[some], at('POST', 'search-keywords/favorite'), 'body', some],
      deleteDrivingAgentFavoritePlace: [['a'], at('DELETE', 'search-keywords/a'), 'body'],
      getDrivingAgentStandardPrice: [
        [trip],
        at('GET', 'calls/standard-prices?startLatitude=37.5&startAddress=학동로 70&endLatitude=37.4'),
        'body',
      ],
      postDrivingAgentStartCall: [[some], at('POST', 'calls'), 'body', some],
      postDrivingAgentCancelCall: [['c1'], at('POST', 'calls/cancel'), 'body', { callId: 'c1' }],
      changeDrivingAgentCallPrice: [[some], at('PATCH', 'calls/price'), 'body', some],
      getDrivingAgentCallStatus: [[], at('GET', 'calls/latest/status'), 'body'],
      postDrivingAgentRegisterUser: [[some], at('POST', 'auth/registration'), 'body', some],
      getDrivingAgentAuthData: [[], at('GET', 'auth'), 'body'],
      getDrivingAgentTermsData: [[], at('GET', 'auth/terms'), 'body'],
      postDrivingAgentRetryPayment: [[{ callId: 'c1' }], at('POST', 'payments/calls/c1/retry'), 'body', {}],
      getUsageList: [[{ page: 0, size: 20 }], at('GET', 'calls?page=0&size=20'), 'body'],
      getUsageDetail: [['c1'], at('GET', 'calls/c1'), 'body'],
      getRecentCallLocationList: [
        [{ locationType: 'ARRIVAL', limit: 3 }],
        at('GET', 'locations/ARRIVAL?limit=3'),
        'body',
      ],
      resetCallRestriction: [['EXPIRATION'], at('PATCH', 'restrictions/EXPIRATION'), 'body'],
    },
  },
);

export { VehicleInspectRollingLogoImage } from './events/VehicleInspectRollingLogoImage';
export { CoveredPage } from './web/CoveredPage';

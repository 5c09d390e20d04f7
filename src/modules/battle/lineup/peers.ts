export { peerOf as peer } from '#core/classes';

import { MapLayer } from './MapLayer';

/** Names, bars and texts over the figures. */
export class InfoLayer extends MapLayer {}

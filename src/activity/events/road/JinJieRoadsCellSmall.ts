import { skinned } from '#kit/skins/skinned';
import { JinJieRoadsCell } from './JinJieRoadsCell';

/** A small field of the road. */
export class JinJieRoadsCellSmall extends skinned(JinJieRoadsCell, 'JinJieCellSmallSkin') {}

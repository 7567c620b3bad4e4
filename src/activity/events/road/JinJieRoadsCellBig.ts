import { skinned } from '#kit/skins/skinned';
import { JinJieRoadsCell } from './JinJieRoadsCell';

/** A large field of the road. */
export class JinJieRoadsCellBig extends skinned(JinJieRoadsCell, 'JinJieCellBigSkin') {}

import { ShouJueEquipRender } from './ShouJueEquipRender';

/** The same for charts. */
export class TuLuEquipRender extends ShouJueEquipRender {}

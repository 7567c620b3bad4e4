import { ShouJueEquipRender } from '#ui/slots/ShouJueEquipRender';

/** A fate stone in the bag; it has a mark if it is better than those in the chart. */
export class mgItemCell extends ShouJueEquipRender {}

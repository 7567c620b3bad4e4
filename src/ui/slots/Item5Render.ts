import { BagEquipRender } from './BagEquipRender';

/** The usual slot under another name. */
export class Item5Render extends BagEquipRender {}

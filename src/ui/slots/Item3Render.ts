import { BagEquipRender } from './BagEquipRender';

/** An item on a ground that the window draws. */
export class Item3Render extends BagEquipRender {
    protected override readonly shape = { frame: '' };
}

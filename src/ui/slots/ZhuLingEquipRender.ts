import { Logic } from '#core/Logic';
import { BagEquipRender } from './BagEquipRender';

/** A piece into which spirit is cast, or the place for it. */
export class ZhuLingEquipRender extends BagEquipRender {
    protected override readonly shape = { size: [60, 60], frame: 'common_grid', frameSize: [60, 60] } as const;

    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        if (data?.index && !data.config) this.picture('bgImg0', `grid_${Logic.changeSubType(data.index)}`);
    }
}

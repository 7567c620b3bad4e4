import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { HERE } from '../lists/respawn';
import { CLOSED } from './BossMapPanel';

const CHOSEN = 0xfff3c4;

/** A map among the buttons of a panel; the colour of its name tells whether the player may enter it. */
export abstract class MapButton extends needs<{ label_name: Label }>()(ItemRendererBase<Row<'map'>>) {
    protected override toInitDataBase(): void {
        this.label_name.text = this.data?.name ?? '';
        this.setSelected(this.selected);
    }

    /** On the red of the chosen one only light text can be read. */
    protected override setSelected(selected: boolean): void {
        const isOpen = Logic.checkCondition(this.data?.condition);
        this.label_name.color = selected ? CHOSEN : getCol(isOpen ? HERE : CLOSED);
    }
}

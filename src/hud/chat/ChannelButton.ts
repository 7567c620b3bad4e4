/*
 * A radio button that carries its channel as its value, which `ChatMaxCtrl` receives when the
 * group's choice changes.
 */
import { Logic } from '#core/Logic';
import { RadioButton } from '#kit/RadioButton';
import type { RadioGroup } from '#kit/RadioGroup';

/** Chooses a chat channel. */
export class ChannelButton extends RadioButton {
    constructor(channel: number, group: RadioGroup) {
        // A channel without a name of its own falls back to this caption.
        super(Logic.getType(channel) || '综合', 'btn_bronze_s');
        this.onSource = 'btn_red_s';
        Object.assign(this, { width: 82, height: 42, value: channel, group });
        Object.assign(this.caption, { size: 18, color: 0xfff3c4, stroke: 2 });
    }
}

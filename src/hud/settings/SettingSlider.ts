import { gd } from '#core/gd';
import { writeSetting } from '#core/writeSetting';
import type { Label } from '#kit/Label';
import type { Slider } from '#kit/Slider';
import { clock, type Timer } from '#platform/clock';

/** The server hears of the number once the finger has rested for so many ms. */
const REST = 200;

/** A slider with its text that shows and changes the number of a setting. */
export class SettingSlider {
    private timer: Timer | null = null;

    constructor(
        private readonly slider: Slider,
        private readonly label: Label,
        private readonly id: number,
        private readonly textOf: (value: number) => string,
    ) {
        slider.onChange(value => this.moved(value));
    }

    /** Shows the setting, unless the player is just changing it. */
    show(): void {
        if (this.timer) return;
        this.slider.value = gd.player.settingDic[this.id]?.value ?? 0;
        this.label.text = this.textOf(this.slider.value);
    }

    private moved(value: number): void {
        this.label.text = this.textOf(value);
        clock.cancel(this.timer);
        this.timer = clock.after(REST, () => {
            this.timer = null;
            writeSetting(this.id, { value });
        });
    }
}

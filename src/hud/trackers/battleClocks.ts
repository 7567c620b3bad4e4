import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Label } from '#kit/Label';
import type { UIBase } from '#ui/UIBase';

/** Counts in the border battle's trackers until the next boss comes and the strengthening ends. Answers what stops it. */
export function battleClocks(view: UIBase, boss: Label, buff: Label): () => void {
    const count = (label: Label, name: string, end: number, after: string): (() => void) => {
        const write = (left: string): void => {
            label.text = `${Lang.get(name)}${left}`;
        };
        return view.countDown(
            end,
            left => write(Lang.get('{0}秒', left)),
            () => write(Lang.get(after)),
        );
    };
    const { biqiBossEnd, biqiBuffTime } = gd.arpgInst;
    const stops = [count(boss, '首领 ', biqiBossEnd, '已刷新'), count(buff, '增益 ', biqiBuffTime / 1000, '0')];
    return () => {
        for (const stop of stops) stop();
    };
}

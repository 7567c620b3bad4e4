/*
 * Draws one betting round in a list: its number, its date with the betting hours, and a gray
 * filter while it is not selected. All of this comes from the bound item, whose day row packs
 * round, start and end into jingcai, in that order.
 */
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { month } from '../bracket';

const two = (value: number): string => String(value).padStart(2, '0');
/**
 * Rounds to whole minutes before splitting off the hours: 45000 seconds are 750 minutes, which
 * gives 12:30.
 */
function clock(seconds = 0): string {
    const minutes = Math.round(seconds / 60);
    return `${two(Math.floor(minutes / 60))}:${two(minutes % 60)}`;
}

/** A betting round: its day, and between which times bets are taken. */
export class LianSaiJingCaiRender extends skinned(
    ItemRendererBase<{ day: Row<'dftime'>; isSelected: boolean }>,
    'LianSaiJingCaiSkin.list_round',
) {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const [round = 0, from, to] = readNumbers(data.day.jingcai);
        this.txt_round.text = Lang.get('第{0}轮', round);
        this.txt_time.text = `${month()}${Lang.get('月')}${data.day.day}${Lang.get('日')} ${clock(from)}-${clock(to)}`;
        this.img_bg.source = round === 1 ? 'bg_ls_guess_2' : 'bg_ls_guess_3';
        this.filters = data.isSelected ? null : [filters.gray];
    }
}

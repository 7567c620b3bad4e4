import { PopCommon } from '#ui/PopCommon';
import { TerminalPage } from './TerminalPage';

/** Invites players of the page to their phones. */
export class TerminalPop extends PopCommon {
    protected override readonly tabs = [{ title: '三端互通', page: TerminalPage }];
}

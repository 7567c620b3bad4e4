import { BoxUtil } from '#core/BoxUtil';
import { readNumbers } from '#core/text/lists';

/** "item#item": one of each; boxes show what lies in them. */
export const onesOf = (text: string) => readNumbers(text).flatMap(id => BoxUtil.getItemOrBox(`${id}#1`));

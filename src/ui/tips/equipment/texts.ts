import { CommonUtils } from '#core/CommonUtils';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';

const TITLE = 4056;
export const GOOD = TextStyle.good;
/** Attributes that come from a growth of their own. */
export const GROWN = 50;
export const PLAIN = TextStyle.plain;

export const styled = (text: string | number, style: number): string => Html.str(text, Logic.getCol(style));
export const title = (text: string): string => styled(text, TITLE);

/** Attributes, one in a line. */
export const formatted = (
    text: string | null | undefined,
    nameStyle = GOOD,
    valueStyle = nameStyle,
    { isJoined = true, hasWideGap = false } = {},
): string =>
    CommonUtils.getAttrByDisplay3(text, isJoined, Logic.getCol(nameStyle), Logic.getCol(valueStyle), hasWideGap);

/** Joins what is not empty, each on a line of its own. */
export const lines = (...parts: readonly (string | null | undefined)[]): string => parts.filter(Boolean).join('<br>');

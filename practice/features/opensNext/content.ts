import { content } from '../../../content/feature';

const SHOWN = 42766;

/** Levels at which much opens, and what the preview on the main screen shows of it. */
const NEXT = [
    { level: 4, icon: 10, link: 'open_forge' },
    { level: 6, icon: 18, link: 'open_hunt' },
    { level: 7, icon: 21, link: 'open_shared' },
    { level: 9, icon: 22, link: 'open_march' },
];

/** Tells new players what comes next. */
export default content(() => ({
    global: { [SHOWN]: '2' },
    tables: {
        funcopen: Object.fromEntries(
            NEXT.map(({ level, icon, link }, at) => [
                at + 1,
                { conditionid: String(level), text2: `${level}级开放`, icon: `actbtn_up_${icon}`, link },
            ]),
        ),
    },
}));

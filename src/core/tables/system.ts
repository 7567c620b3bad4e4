import { mixed, rows, texts } from './declare';

/** Conditions, global settings and texts. */
export const system = {
    /** condition texts and tests. */
    conditions: rows(['condition id'], {
        id: 0, // condition id
        name: '', // short label
        conditionType: 0, // kind of test
        conditionParam: '', // n or n#n: first parameter
        conditionParam2: '', // n or n#n: second parameter
        txt: '', // failure text
        show: 0, // text with placeholders (lang)
    }),
    /** league platforms. */
    dfpingtai: rows(['platform number'], {
        id: 0, // platform number
        name: '', // name
    }),
    /** function preview. */
    funcopen: rows(['row id'], {
        conditionid: '', // opened (condition)
        reveal: 0, // 1 hidden
        text2: '', // tip
        icon: '', // picture
        link: '', // set: opens preview
    }),
    /** settings, one text each. */
    global: rows(['setting id'], {
        value: mixed, // form by id, see globals
    }),
    /** texts, rich text, with {0} {1} placeholders. */
    lang: texts('text id'),
    /** when windows, tabs and buttons open. */
    open_level: rows(['ui type or menu id', 'tab'], {
        openCondition: '', // open (condition)
        conceal: '', // shown at all (condition)
        displaybutton: '', // menu button shown (condition)
        platform: '', // platforms where closed, "#"
    }),
    /** platform gifts. */
    platformbonus: rows(['channel', 'bonus type', 'row id'], {
        id: 0, // row id
        type: 0, // bonus type
        name: '', // tab or button
        group: 0, // gift group
        show: 0, // set: no tab
        button: 0, // 1 other tab images
        param: 0, // threshold
        getItem: '', // item#count|...: rewards; type 15 item|count
        link: '', // web address
        boxReward: 0, // box client only
        platform: 0, // platform number
        imgDesc: '', // picture
        kefuCode: '', // QR picture
        txtDesc: '', // description
        count: 0, // goal count
        desc: '', // text
    }),
    /** channel mini-games. */
    qudaogame: rows(['row id'], {
        initial: '', // first: start map, "#" (map)
    }),
    /** version hash and size of each resource. */
    version: rows(['resource name'], {
        v: '', // version hash
        s: 0, // size
    }),
};

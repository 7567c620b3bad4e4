import { addClasses } from './classes';

/** The second script: windows that nobody needs before the first map. */
addClasses(
    import.meta.glob<Readonly<Record<string, unknown>>>(
        [
            '../{character,store,boss,activity,growth,social,crossserver}/**/*.ts',
            '../hud/{map,settings,skills}/**/*.ts',
            '../task/{guide,hunts}/**/*.ts',
            '../bag/{artifacts,boxes,counts,gifts,recycling,warehouse}/**/*.ts',
            '!../**/*.{test,scene,bench}.ts',
            '!../**/test*.ts',
        ],
        { eager: true },
    ),
);

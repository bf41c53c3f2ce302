// The enemies in Russian: under its id each one's name, and what the card says that introduces it.
import type * as en from "../en/mobs";

/**
 * Maps enemy ids to Russian display names, with the introduction text under the same id plus
 * `_description`. The key set comes from the English table through a type-only import, so adding,
 * renaming or dropping an id there stops this table compiling until it matches, odd spellings such
 * as `plagSolider` included. Some entries, such as the turret, the tentacles and the dark heroes,
 * have a name alone, so a reader can't count on a description key. Unlike the ability texts, these
 * hold no placeholders: the "восемнадцать секунд" of `minion_small_ranged1h_description` is fixed
 * wording and won't follow a change to an ability's numbers.
 */
export const mobs: Record<keyof typeof en.mobs, string> = {
  // Demons
  daemon_small_spearFirstFight: "Заблудший бес",
  daemon_small_spearFirstFight_description:
    "Свернул у лавы не туда и встретил рыцаря. Бывают же такие дни.",
  daemon_small_spearTutorial: "Бес-новобранец",
  daemon_small_spearTutorial_description:
    "Копьё ему выдали утром. Сказали, острый конец смотрит на тебя.",
  daemon_small_range2hTutorial: "Бес-стрелок",
  daemon_small_range2hTutorial_description:
    "Ни разу не попал в то, что движется. Замри и сделай ему приятное.",
  daemon_smallInfected_range2hTutorial: "Кристальный стрелок",
  daemon_smallInfected_range2hTutorial_description:
    "Кристалл пророс ему в глаз, и теперь он метче. Никто этому не рад.",
  daemon_medium_spearTutorial: "Демон-каратель",
  daemon_medium_spearTutorial_description:
    "Карает грешников, опоздавших и тех, кто спрашивает за что.",
  daemon_mediumInfected_spearTutorial: "Кристальный каратель",
  daemon_mediumInfected_spearTutorial_description:
    "Раньше он сперва зачитывал обвинение. Кристаллу не до бумажек.",
  daemon_small_spearSpecial: "Бес-заводила",
  daemon_small_spearSpecial_description:
    "Повышен за храбрость: последним заметил, что остальные сбежали.",
  daemon_small_range2hSpecial: "Бес-снайпер",
  daemon_small_range2hSpecial_description:
    "Часами лежит на животе. Кто говорит, целится, кто говорит, спит.",
  daemon_small_range2h: "Бес с винтовкой",
  daemon_small_range2h_description:
    "Долго целится ради одного выстрела. Отвлеки его, он это ненавидит.",
  daemon_small_spear: "Бес-копейщик",
  daemon_small_spear_description:
    "Маленький, громкий и весь из локтей. Его посылают первым, потому что он дешёвый.",
  daemon_small_mage: "Кристальный проповедник",
  daemon_small_mage_description:
    "Он узрел свет внутри кристалла и делится им с друзьями. Мнения друзей он не спрашивает.",
  daemon_small_mageFire: "Бес-кочегар",
  daemon_small_mageFire_description:
    "Работал у котлов, пока не заметил, что люди горят не хуже угля.",
  daemon_smallInfected_range2h: "Кристальный бес с винтовкой",
  daemon_smallInfected_range2h_description:
    "Винтовка вросла ему в лапы. Теперь он не промахнётся. И не почешется.",
  daemon_smallInfected_spear: "Кристальный копейщик",
  daemon_smallInfected_spear_description:
    "От ударов он тихонько звенит. Попробуй подобрать мелодию.",
  daemon_smallInfected_mage: "Кристальный пророк",
  daemon_smallInfected_mage_description:
    "Проповедник после собственной проповеди. Когда злится, сверкает, а злится он всегда.",
  daemon_smallInfected_mageFire: "Кристальный кочегар",
  daemon_smallInfected_mageFire_description:
    "Огонь за стеклом, как в фонаре. Только фонарь сам кидается на людей.",
  daemon_medium_range2h: "Каратель-гренадёр",
  daemon_medium_range2h_description:
    "Одна граната, много грешников. Он называет это производительностью.",
  daemon_medium_spear: "Каратель",
  daemon_medium_spear_description:
    "Крылья, хвост и шкура, которая твердеет, когда он злится. Разозлить его легко.",
  daemon_mediumInfected_range2h: "Кристальный гренадёр",
  daemon_mediumInfected_range2h_description:
    "Кидает гранаты, а когда они кончаются, куски самого себя.",
  daemon_mediumInfected_spear: "Кристальный палач",
  daemon_mediumInfected_spear_description:
    "Шкура и раньше была твёрдой. Теперь об неё ещё и режутся.",
  daemon_heavy_rangeHeavy: "Адский пулемётчик",
  daemon_heavy_rangeHeavy_description:
    "Таскает пушку, которая раньше охраняла ворота. Ворота скучают.",
  daemon_heavy_melee1h: "Адский мясник",
  daemon_heavy_melee1h_description: "После его удара даже самое сильное заклинание выходит кашлем.",
  daemon_heavyInfected_rangeHeavy: "Кристальный пулемётчик",
  daemon_heavyInfected_rangeHeavy_description:
    "С тех пор как ему не нужно моргать, перезаряжает вдвое быстрее.",
  daemon_heavyInfected_melee1h: "Кристальный мясник",
  daemon_heavyInfected_melee1h_description: "Полтонны дурного настроения в бриллиантовой огранке.",
  daemon_bossFibbet: "Fibbet",
  daemon_bossFibbet_description:
    "То же имя, тот же нос, корона куда больше. Твой маленький проводник бледнеет и клянётся, что брата у него нет.",

  // Serpent race
  poloz_rat: "Канализационная крыса",
  poloz_rat_description:
    "Вскормлена машинным маслом и объедками объедков. Считает тоннель своим, и возразить трудно.",
  poloz_scorp_light_melee: "Скорпионыш",
  poloz_scorp_light_melee_description: "Стальная игрушка с жалом. Полозы дарят такие детям.",
  poloz_scorp_light_rangeMashingun: "Скорпионыш с пулемётом",
  poloz_scorp_light_rangeMashingun_description:
    "Кто-то поставил на скорпиона пулемёт, и никто не сказал «не надо».",
  poloz_scorp_light_rangeTesla: "Скорпионыш с разрядником",
  poloz_scorp_light_rangeTesla_description:
    "Его искра прыгает прямо в рот, и вместо заклинания выходит икота.",
  poloz_scorp_light_meleeTnt: "Скорпионыш-бомба",
  poloz_scorp_light_meleeTnt_description: "Бежит к тебе радостно и тикает. Гладить не надо.",
  poloz_scorp_light_rangeMashingunTnt: "Бомба с пулемётом",
  poloz_scorp_light_rangeMashingunTnt_description:
    "Стреляет, пока горит фитиль. Потом подходит попрощаться.",
  poloz_scorp_light_rangeTeslaTnt: "Бомба с разрядником",
  poloz_scorp_light_rangeTeslaTnt_description:
    "Искра и бочка пороха в одном корпусе. У инженера горели сроки.",
  poloz_flyer_melee1h: "Крылатый клинок",
  poloz_flyer_melee1h_description:
    "Ныряет, режет, взлетает и разглядывает рану сверху, как критик картину.",
  poloz_flyer_range1h: "Крылатый стрелок",
  poloz_flyer_range1h_description: "Змей с крыльями и пистолетом. Эволюция тут ни при чём.",
  poloz_scorp_medium_melee1h: "Страж-скорпион",
  poloz_scorp_medium_melee1h_description:
    "Сверху змей, снизу скорпион. С каждым ударом он лучше понимает, куда бить.",
  poloz_scorp_medium_range1h: "Сержант-скорпион",
  poloz_scorp_medium_range1h_description: "Он шипит приказы, и все вокруг бьют больнее.",
  poloz_borg_light_melee2h: "Полоз-рубака",
  poloz_borg_light_melee2h_description:
    "Дёргает рычаг на собственной шее и превращается в пятно с мечом посередине.",
  poloz_borg_light_range2h: "Полоз-разведчик",
  poloz_borg_light_range2h_description:
    "Его пули сбивают всё подряд: проклятия, благословения, шляпы.",
  poloz_borg_medium_melee2h: "Полоз-берсерк",
  poloz_borg_medium_melee2h_description:
    "Заряжает клинок от собственного сердца. Ему немного больно, тебе очень.",
  poloz_borg_medium_range2h: "Полоз-пехотинец",
  poloz_borg_medium_range2h_description: "Каждому по пуле. В детстве его учили делиться.",
  poloz_borg_heavy_melee2h: "Полоз-громила",
  poloz_borg_heavy_melee2h_description:
    "Поршней в нём больше, чем змеи. Что выбьет из тебя, то привинтит к себе.",
  poloz_borg_heavy_range2h: "Полоз-канонир",
  poloz_borg_heavy_range2h_description: "Ходит как банковский сейф и здоровается с каждым лично.",
  poloz_borg_lightInfected_melee2h: "Кристальный рубака",
  poloz_borg_lightInfected_melee2h_description:
    "Холодная кровь, горячий мотор, а между ними что-то растёт.",
  poloz_borg_lightInfected_range2h: "Кристальный разведчик",
  poloz_borg_lightInfected_range2h_description: "Послан найти источник заразы. Нашёл его в себе.",
  poloz_borg_mediumInfected_melee2h: "Кристальный берсерк",
  poloz_borg_mediumInfected_melee2h_description:
    "Сердце, от которого заряжался клинок, заменили. Новое не устаёт.",
  poloz_borg_mediumInfected_range2h: "Кристальный пехотинец",
  poloz_borg_mediumInfected_range2h_description:
    "Раз в неделю сбрасывает кожу, и получается люстра.",
  poloz_borg_heavyInfected_melee2h: "Кристальный громила",
  poloz_borg_heavyInfected_melee2h_description:
    "Кристалл съел змею, а поршни оставил для компании.",
  poloz_borg_heavyInfected_range2h: "Кристальный канонир",
  poloz_borg_heavyInfected_range2h_description: "Сейф открыт, и оттуда выглядывает что-то яркое.",
  poloz_lurran: "Lurran",
  poloz_lurran_description:
    "Капитан знает походку этого человека, его нож и день рождения. Человек в капюшоне кобры не знает о себе ничего.",
  poloz_oskelt_head1: "Пасть Рождения",
  poloz_oskelt_head1_description:
    "Синяя голова чудища Oskelt. Всё, что она глотает, возвращается скорпионом.",
  poloz_oskelt_head2: "Пасть Огня",
  poloz_oskelt_head2_description:
    "Красная голова чудища Oskelt. Дышит на всех, и на соседние головы тоже.",
  poloz_oskelt_head3: "Пасть Эдема",
  poloz_oskelt_head3_description:
    "Зелёная голова чудища Oskelt. Она шепчет про сад, а ты стоишь и слушаешь.",

  // Duskfall
  df_soldier_range1h: "Медик оккупантов",
  df_soldier_range1h_description: "Носит аптечку на одного. Угадай, на кого.",
  df_soldier_melee1h: "Берсерк оккупантов",
  df_soldier_melee1h_description:
    "Противогаз, клинок и никакой регулировки громкости. Перевязывает себя, не прекращая ругаться.",
  df_soldier_range2h: "Снайпер оккупантов",
  df_soldier_range2h_description: "Притих — значит, целится. Зашумел — значит, попал.",
  df_soldier_range2hGrenade: "Гренадёр оккупантов",
  df_soldier_range2hGrenade_description: "Ни в кого отдельно не целится. Считает это невежливым.",
  df_soldier_range2hShotgun: "Окопный боец",
  df_soldier_range2hShotgun_description:
    "От его дроби кровь течёт из мест, о которых раньше и не думалось.",
  df_soldier_rangeHeavy: "Пулемётчик оккупантов",
  df_soldier_rangeHeavy_description: "Пулемёт весит сорок кило, медали ещё пять.",
  df_ubermerd_range2hFlamer: "Огненный чистильщик",
  df_ubermerd_range2hFlamer_description:
    "Резиновый костюм и огонь в бутылке. Дезинфицирует деревни.",
  df_ubermerd_range2hTesla: "Грозовой чистильщик",
  df_ubermerd_range2hTesla_description:
    "Резина не проводит ток. Он в этом уверен и каждый день проверяет.",
  df_ubermerd_range2hPoison: "Ядовитый чистильщик",
  df_ubermerd_range2hPoison_description:
    "То, что льётся из его шланга, убивает сорняки, крыс и небольшие народы.",
  df_ubermerd_range2hPlasma: "Плазменный чистильщик",
  df_ubermerd_range2hPlasma_description: "Чистит так, что на стене остаётся один контур.",
  df_juggernaut_melee1hDrill: "Джаггернаут с буром",
  df_juggernaut_melee1hDrill_description:
    "Построен рыть тоннели. Броня для него просто очень короткий тоннель.",
  df_juggernaut_melee1hFist: "Джаггернаут-боксёр",
  df_juggernaut_melee1hFist_description:
    "Дом, который научился боксировать. Один удар, и ты считаешь кирпичи.",
  df_juggernaut_range2hMashinegun: "Джаггернаут-стрелок",
  df_juggernaut_range2hMashinegun_description:
    "Внутри сидит оператор в наушниках. Он не услышит, что ты сдаёшься.",
  df_juggernaut_rangeHeavy: "Осадный джаггернаут",
  df_juggernaut_rangeHeavy_description:
    "Его делали против крепостей. Крепости кончились, осталась твоя команда.",
  df_juggernaut_range2hPlasma: "Плазменный джаггернаут",
  df_juggernaut_range2hPlasma_description: "Минуту греется, секунду стреляет, неделю остывает.",
  df_valkyrie_range1hPistol: "Капитан валькирий",
  df_valkyrie_range1hPistol_description: "Она решает, кто сегодня падёт, и следит, чтобы не свои.",
  df_valkyrie_range1hTesla: "Грозовая валькирия",
  df_valkyrie_range1hTesla_description: "Один треск её молнии, и весь отряд шагает вдвое быстрее.",
  df_valkyrie_range1hPlasma: "Плазменная валькирия",
  df_valkyrie_range1hPlasma_description: "Поёт на лету. Солдаты внизу стреляют в такт.",
  df_victim_melee1h: "Подопытный",
  df_victim_melee1h_description:
    "Номеру 214 обещали горячий обед. У него осталось одно желание, и оно взрывается.",
  df_scientist_range1h: "Полевой учёный",
  df_scientist_range1h_description: "Бросает пробирки и записывает, кто закашлял.",
  df_turret_rangeMashingun: "Пулемётная турель",
  df_turret_rangeMashingun_description:
    "У неё одно мнение, зато на все триста шестьдесят градусов.",
  df_turret_rangeRocket: "Ракетная турель",
  df_turret_rangeRocket_description:
    "К ней прилагается инструкция на девятьсот страниц. Страница первая: встаньте сзади.",
  df_turret_rangeTesla: "Турель-разрядник",
  df_turret_rangeTesla_description: "Гудит себе под нос. Перестала гудеть? Ложись.",
  df_ufodrone_rangeMashingun: "Тарелка с пулемётом",
  df_ufodrone_rangeMashingun_description:
    "Штаб Duskfall клянётся, что внутри никого. Изнутри кто-то машет.",
  df_ufodrone_rangePlasma: "Плазменная тарелка",
  df_ufodrone_rangePlasma_description:
    "Плоская, быстрая и не верит в магию. Под её лампой заклинания вянут.",
  df_ufodrone_rangeTesla: "Грозовая тарелка",
  df_ufodrone_rangeTesla_description:
    "Летит за тобой до дома и гасит сперва свет, а потом заклинания.",
  df_ufodrone_rangeTnt: "Тарелка-камикадзе",
  df_ufodrone_rangeTnt_description: "Ни пушки, ни пилота, ни планов на завтра.",
  df_exoskeleton_HeavyGun: "Экзоскелет с пулемётом",
  df_exoskeleton_HeavyGun_description: "Каркас шагает сам. Человек внутри спит со вторника.",
  df_exoskeleton_Riffle: "Экзоскелет с винтовкой",
  df_exoskeleton_Riffle_description: "Стальные руки не дрожат. Даже когда стоило бы.",
  df_exoskeleton_Machete: "Экзоскелет с мачете",
  df_exoskeleton_Machete_description:
    "Встаёт впереди своих и принимает удары. Видимо, хорошие манеры ему привинтили.",
  df_exoskeleton_Axe: "Экзоскелет с топором",
  df_exoskeleton_Axe_description:
    "Лесоруб подписал договор с армией. Обе стороны читали невнимательно.",
  df_vakrin: "Vakrin Brennick",
  df_vakrin_description:
    "Командир оккупантов. Он не повышает голоса: для этого у него всегда был пистолет.",
  df_vakrin2: "Загнанный Vakrin",
  df_vakrin2_description:
    "Мундир ещё сидит, а манеры кончились. Вот он, человек, который сжёг деревню.",
  df_marit: "Marit Ostrand",
  df_marit_description: "Лучшая ученица командира. Огонь держит ровно, а зачем он, ей не сказали.",
  df_grausel: "Torvek Grausel",
  df_grausel_description:
    "Инженер, который потерял на работе обе руки и заменил их доводами повесомее. Уходит всегда через крышу.",
  df_grausel_machineGun: "Пулемёт инженера",
  df_grausel_plasmaGun: "Плазмомёт инженера",

  // Aliens
  alien_robotSpider_range1hRilk: "Паук арены",
  alien_robotSpider_range1hRilk_description:
    "Открывает каждое представление на арене. Зрители знают, чем всё кончится.",
  alien_robotSpider_range1h: "Паук с пистолетом",
  alien_robotSpider_range1h_description:
    "Шесть ног, чтобы бегать, одна рука, чтобы стрелять, и нечем сомневаться.",
  alien_robotSpider_range1hPlasma: "Плазменный паук",
  alien_robotSpider_range1hPlasma_description: "Гранаты подаёт горячими, как приличная кухня.",
  alien_robotSpider_range1hLaser: "Лазерный паук",
  alien_robotSpider_range1hLaser_description:
    "Сначала маленькая красная точка. Потом весь счёт целиком.",
  alien_robotSpider_range1hTesla: "Паук-искровик",
  alien_robotSpider_range1hTesla_description:
    "Плетёт сеть из молний и проверяет её каждые четыре секунды.",
  alien_robotSpider_range2hLaser: "Лазерный тарантул",
  alien_robotSpider_range2hLaser_description:
    "Ствол такой длинный, что от волнения паук заваливается носом вниз.",
  alien_robotSpider_range2hRifle: "Паук с винтовкой",
  alien_robotSpider_range2hRifle_description:
    "Висит на потолке и стреляет вверх ногами, по привычке.",
  alien_robotSpider_range2hPlasma: "Плазменный тарантул",
  alien_robotSpider_range2hPlasma_description:
    "Прошлый хозяин купил его вместо обогревателя. Согрелся моментально.",
  alien_robotSpider_range2hTesla: "Тарантул-искровик",
  alien_robotSpider_range2hTesla_description:
    "Первый признак: волосы встают дыбом. Второго признака не бывает.",
  alien_robotSpider_melee1h: "Паук-хирург",
  alien_robotSpider_melee1h_description:
    "Медицинская модель с чужой программой. Вскрывать умеет, зашивать забывает.",
  alien_robotSpiderInfected_range1h: "Кристальный паук",
  alien_robotSpiderInfected_range1h_description:
    "Кристалл нашёл шесть ног без хозяина и сразу въехал.",
  alien_robotSpiderInfected_range1hPlasma: "Кристальный паук с плазмой",
  alien_robotSpiderInfected_range1hPlasma_description:
    "Каждую ночь плавит своё гнездо, а к утру вырастает новое, побольше.",
  alien_robotSpiderInfected_range1hLaser: "Кристальный паук с лазером",
  alien_robotSpiderInfected_range1hLaser_description:
    "Луч дробится в гранях и выходит трёх цветов. Больно от каждого.",
  alien_robotSpiderInfected_range1hTesla: "Кристальный искровик",
  alien_robotSpiderInfected_range1hTesla_description:
    "Он тикает, светится и с недавних пор видит сны.",
  alien_robotSpiderInfected_range2hLaser: "Кристальный тарантул с лазером",
  alien_robotSpiderInfected_range2hLaser_description:
    "Маяк на ножках. Кораблям советуют держаться подальше.",
  alien_robotSpiderInfected_range2hRifle: "Кристальный паук с винтовкой",
  alien_robotSpiderInfected_range2hRifle_description:
    "Клеймо мастера заросло кристаллом. Мастер тоже.",
  alien_robotSpiderInfected_range2hPlasma: "Кристальный тарантул с плазмой",
  alien_robotSpiderInfected_range2hPlasma_description:
    "Слишком горяч, чтобы трогать, слишком красив, чтобы не трогать. Не трогай.",
  alien_robotSpiderInfected_range2hTesla: "Кристальный тарантул с искрой",
  alien_robotSpiderInfected_range2hTesla_description: "Гроза у него в животе нашла, куда расти.",
  alien_robotSpiderInfected_melee1h: "Кристальный хирург",
  alien_robotSpiderInfected_melee1h_description:
    "Теперь он не только вскрывает, но и зашивает. Кристаллом.",
  alien_robotHeavy_meleeUnarmed: "Робот-грузчик",
  alien_robotHeavy_meleeUnarmed_description:
    "Двести лет складывал контейнеры. Для него и ты контейнер.",
  alien_robotHeavy_melee1h: "Робот-разборщик",
  alien_robotHeavy_melee1h_description:
    "Разбирает старые корабли. Машинам все, кому за тридцать, кажутся старыми кораблями.",
  alien_robotHeavy_range2hPlasma: "Плазменный страж",
  alien_robotHeavy_range2hPlasma_description:
    "Греется, частит и понемногу варит сам себя. Сказать ему об этом ни у кого не хватило духу.",
  alien_robotHeavy_range2hLazer: "Лазерный страж",
  alien_robotHeavy_range2hLazer_description:
    "Охраняет дверь. Дверь давно расплавили, не будем говорить кто.",
  alien_robotHeavy_range2hMachinegun: "Страж с пулемётом",
  alien_robotHeavy_range2hMachinegun_description: "Вежливо спрашивает пароль и считает до одного.",
  alien_robotHeavy_range2hTesla: "Грозовой страж",
  alien_robotHeavy_range2hTesla_description:
    "Одиннадцать предохранителей, десять сгорели. Одиннадцатый собой гордится.",
  alien_robotHeavyInfected_meleeUnarmed: "Кристальный грузчик",
  alien_robotHeavyInfected_meleeUnarmed_description:
    "По-прежнему складывает вещи. В основном на людей.",
  alien_robotHeavyInfected_melee1h: "Кристальный разборщик",
  alien_robotHeavyInfected_melee1h_description: "Он разбирает, а собирает потом что-то другое.",
  alien_robotHeavyInfected_range2hPlasma: "Кристальный страж с плазмой",
  alien_robotHeavyInfected_range2hPlasma_description:
    "Кристалл любит тепло и следит, чтобы мотор не глох.",
  alien_robotHeavyInfected_range2hLazer: "Кристальный страж с лазером",
  alien_robotHeavyInfected_range2hLazer_description:
    "Дверь выросла заново. То, что из неё вышло, осталось.",
  alien_robotHeavyInfected_range2hMachinegun: "Кристальный страж с пулемётом",
  alien_robotHeavyInfected_range2hMachinegun_description:
    "Пароль недавно сменили. Теперь это крик.",
  alien_robotHeavyInfected_range2hTesla: "Кристальный грозовой страж",
  alien_robotHeavyInfected_range2hTesla_description:
    "Одиннадцатый предохранитель теперь кристальный. Он не сгорит никогда.",
  alien_robotMedium_melee1hSword: "Дрон-дуэлянт",
  alien_robotMedium_melee1hSword_description:
    "В него вложили честь вымершего народа. Бьётся с одним из вас до конца.",
  alien_robotMedium_melee1hClubRilk: "Вышибала арены",
  alien_robotMedium_melee1hClubRilk_description:
    "Следит за порядком на трибунах. Каждый год Rilk присылает ему цветы.",
  alien_robotMedium_melee1hClub: "Дрон-усмиритель",
  alien_robotMedium_melee1hClub_description:
    "Выбирает одного смутьяна и забывает про остальной бунт.",
  alien_robotMedium_range2hLazer: "Лазерный дрон",
  alien_robotMedium_range2hLazer_description: "Пишет серийный номер прямо на лбу. С сорока метров.",
  alien_robotMedium_range2hRifle: "Патрульный дрон",
  alien_robotMedium_range2hRifle_description:
    "Обходит коридор, который с войны никуда не ведёт. И вот наконец гости.",
  alien_robotMedium_range2hTesla: "Дрон-искровик",
  alien_robotMedium_range2hTesla_description:
    "Выбирает одну жертву и доводит дело до конца. Отзывы отличные.",
  alien_robotMedium_range2hPlasma: "Плазменный дрон",
  alien_robotMedium_range2hPlasma_description:
    "Вежливо объявляет каждый выстрел на языке, на котором уже никто не говорит.",
  alien_robotMediumInfected_melee1hSword: "Кристальный дуэлянт",
  alien_robotMediumInfected_melee1hSword_description:
    "Первым делом кристалл удалил честь. Потом паузы.",
  alien_robotMediumInfected_melee1hClub: "Кристальный усмиритель",
  alien_robotMediumInfected_melee1hClub_description:
    "Раньше он усмирял бунты. Теперь он сам и есть бунт.",
  alien_robotMediumInfected_range2hLazer: "Кристальный дрон с лазером",
  alien_robotMediumInfected_range2hLazer_description:
    "Номер, который он пишет на лбу, пошёл в обратный отсчёт.",
  alien_robotMediumInfected_range2hRifle: "Кристальный патрульный",
  alien_robotMediumInfected_range2hRifle_description: "Коридор снова куда-то ведёт. Не ходи туда.",
  alien_robotMediumInfected_range2hTesla: "Кристальный дрон с искрой",
  alien_robotMediumInfected_range2hTesla_description:
    "Лампа у него как была лиловой, так и осталась. Только теперь она смотрит в ответ.",
  alien_robotMediumInfected_range2hPlasma: "Кристальный дрон с плазмой",
  alien_robotMediumInfected_range2hPlasma_description:
    "Вежливые объявления прекратились. Выстрелы нет.",
  alien_fly_meleeUnarmed: "Драчун из улья",
  alien_fly_meleeUnarmed_description:
    "Побей его как следует, и он завернётся в кокон. Поторопись, а то проснётся отдохнувшим.",
  alien_fly_range2hPlasma: "Поджигатель из улья",
  alien_fly_range2hPlasma_description:
    "Откладывает яйца там, где тепло. А где тепло, решает его плазмомёт.",
  alien_fly_range2hRifle: "Стрелок из улья",
  alien_fly_range2hRifle_description: "Видит тебя сразу четыре тысячи раз и стреляет в среднего.",
  alien_fly_range2hLazer: "Фонарщик из улья",
  alien_fly_range2hLazer_description: "Его тянет на свет, поэтому свет он носит с собой.",
  alien_fly_range2hTesla: "Жужжало из улья",
  alien_fly_range2hTesla_description: "Первое жужжание — это крылья. А вот второе хуже.",
  alien_flyInfected_meleeUnarmed: "Кристальный драчун",
  alien_flyInfected_meleeUnarmed_description:
    "Кокон у него теперь стеклянный. Видно, как он поправляется.",
  alien_flyInfected_range2hPlasma: "Кристальный поджигатель",
  alien_flyInfected_range2hPlasma_description: "Подхватил жар, наслаждается им и готов поделиться.",
  alien_flyInfected_range2hRifle: "Кристальный стрелок из улья",
  alien_flyInfected_range2hRifle_description:
    "В каждой грани его глаз отражается кто-то, кто сейчас проиграет.",
  alien_flyInfected_range2hLazer: "Кристальный фонарщик",
  alien_flyInfected_range2hLazer_description: "Он больше не летит на свет. Это свет летает на нём.",
  alien_flyInfected_range2hTesla: "Кристальное жужжало",
  alien_flyInfected_range2hTesla_description:
    "Гудит чистыми квинтами. Любители музыки гибнут счастливыми.",
  alien_hamat_range1hLazer: "Хамат-охранник с лазером",
  alien_hamat_range1hLazer_description: "Жаба в броне. Щитом делится со всеми, деньгами ни с кем.",
  alien_hamat_range1hPlasma: "Хамат-охранник с плазмой",
  alien_hamat_range1hPlasma_description:
    "Ещё головастиком проглотил реактор. Его икота прикрывает весь отряд.",
  alien_hamat_range1hRifle: "Хамат-охранник",
  alien_hamat_range1hRifle_description: "Оплата почасовая. В пять вечера щит выключается.",
  alien_hamat_range1hTesla: "Хамат-охранник с искрой",
  alien_hamat_range1hTesla_description:
    "Мокрая кожа и высокое напряжение. Хаматы называют это характером.",
  alien_hamat_range2hLazer: "Хамат-охотник с лазером",
  alien_hamat_range2hLazer_description: "Мух ловит языком, а тебя всем остальным.",
  alien_hamat_range2hPlasma: "Хамат-охотник с плазмой",
  alien_hamat_range2hPlasma_description: "Добычу предпочитает хорошо прожаренной.",
  alien_hamat_range2hRifle: "Хамат-охотник",
  alien_hamat_range2hRifle_description:
    "Торгует трофеями в девяти системах. На полке есть свободное место, как раз твоего размера.",
  alien_hamat_range2hTesla: "Хамат-охотник с искрой",
  alien_hamat_range2hTesla_description: "Рыбачит в пруду электрическим кабелем. Ты стоишь в пруду.",
  alien_hamatInfected_range1hLazer: "Кристальный хамат с лазером",
  alien_hamatInfected_range1hLazer_description:
    "Он перестал просить денег. Остальных хаматов это пугает больше всего.",
  alien_hamatInfected_range1hPlasma: "Кристальный хамат с плазмой",
  alien_hamatInfected_range1hPlasma_description: "Икота стала сердцебиением. Причём чужим.",
  alien_hamatInfected_range1hRifle: "Кристальный хамат",
  alien_hamatInfected_range1hRifle_description: "Работает теперь круглые сутки и без договора.",
  alien_hamatInfected_range1hTesla: "Кристальный хамат с искрой",
  alien_hamatInfected_range1hTesla_description: "Бородавки сверкают, искры кусаются, сам молчит.",
  alien_hamatInfected_range2hLazer: "Кристальный охотник с лазером",
  alien_hamatInfected_range2hLazer_description:
    "Он искал кристалл для коллекционера. Теперь он сам в коллекции.",
  alien_hamatInfected_range2hPlasma: "Кристальный охотник с плазмой",
  alien_hamatInfected_range2hPlasma_description:
    "Он больше не ест то, что подстрелил. Он больше не ест.",
  alien_hamatInfected_range2hRifle: "Кристальный охотник",
  alien_hamatInfected_range2hRifle_description: "Полка с трофеями завела собственный трофей.",
  alien_hamatInfected_range2hTesla: "Кристальный охотник с искрой",
  alien_hamatInfected_range2hTesla_description: "Пруд замёрз в кристалл, и он оттуда вылез.",
  alien_veylan_meleeUnarmed: "Вейланский монах",
  alien_veylan_meleeUnarmed_description: "Касается лба одним пальцем, и ты забываешь, как стоять.",
  alien_veylan_range2hLazer: "Вейланский судья",
  alien_veylan_range2hLazer_description:
    "Взвешивает каждый твой удар и возвращает сумму всей команде.",
  alien_veylan_range2hPlasma: "Вейланский астроном",
  alien_veylan_range2hPlasma_description:
    "Так долго смотрел на холодные звёзды, что теперь показывает их другим. Силой.",
  alien_veylan_range2hRifle: "Вейланский архивариус",
  alien_veylan_range2hRifle_description:
    "Ведёт список твоих ударов, а в конце зачитывает его вслух. Громко.",
  alien_veylan_range2hTesla: "Вейланский мудрец",
  alien_veylan_range2hTesla_description:
    "Может остановить мысль на полпути. Вместе с тем, кто её думал.",
  alien_veylanInfected_meleeUnarmed: "Кристальный монах",
  alien_veylanInfected_meleeUnarmed_description:
    "Он достиг просветления. Оно растёт у него из спины.",
  alien_veylanInfected_range2hLazer: "Кристальный судья",
  alien_veylanInfected_range2hLazer_description: "Приговоры теперь одинаковые и очень короткие.",
  alien_veylanInfected_range2hPlasma: "Кристальный астроном",
  alien_veylanInfected_range2hPlasma_description:
    "Одна из звёзд посмотрела в ответ, и он её впустил.",
  alien_veylanInfected_range2hRifle: "Кристальный архивариус",
  alien_veylanInfected_range2hRifle_description: "Архив пишет себя сам. Он только листает.",
  alien_veylanInfected_range2hTesla: "Кристальный мудрец",
  alien_veylanInfected_range2hTesla_description: "Тысяча лет мудрости, огранка и полировка.",
  alien_quorVesh: "Quor Vesh",
  alien_quorVesh_description:
    "Он напечатал этот зал, стражу и пистолет, который смотрит на тебя. Говорит, на то есть причина.",
  alien_robotTurret: "Напечатанная турель",
  alien_robotEnergyCell: "Энергоячейка",

  // Book world
  cx_deepOne_meleeUnarmed: "Глубоководный борец",
  cx_deepOne_meleeUnarmed_description: "Скользкий, голодный и после каждого укуса всё быстрее.",
  cx_deepOne_melee1h: "Глубоководный воин",
  cx_deepOne_melee1h_description:
    "Родился на дне сороковой страницы. Нанёс рану — значит, закрыл свою.",
  cx_deepOne_range1h: "Глубоководный гарпунщик",
  cx_deepOne_range1h_description: "Выстрелил, выпил, полегчало. Доктор был против второго пункта.",
  cx_drowned_melee1hAxe: "Утонувший боцман",
  cx_drowned_melee1hAxe_description:
    "Ушёл на дно с кораблём, вернулся с топором. Его удар смывает любые чары.",
  cx_drowned_melee1hAnchor: "Утонувший рулевой",
  cx_drowned_melee1hAnchor_description: "Этот якорь его и утопил. С тех пор они помирились.",
  cx_drowned_mage: "Утонувший капеллан",
  cx_drowned_mage_description: "Благословляет морской водой. Удача от неё зеленеет.",
  cx_crab_melee1h: "Краб с полей",
  cx_crab_melee1h_description: "Ходит по сюжету боком и выстригает понравившиеся слова.",
  cx_crab_range1h: "Чернильный краб",
  cx_crab_range1h_description: "Брызгает чернилами в глаза. В книге это дело серьёзное.",
  cx_giant_melee1hClaw: "Великан из глубин",
  cx_giant_melee1hClaw_description: "Автору к концу главы понадобилось что-нибудь большое.",
  cx_giant_range1h: "Великан-канонир",
  cx_giant_range1h_description: "Украл пушку с фрегата. Фрегат был к ней ещё приделан.",
  cx_mosquito_melee1h: "Книжный москит",
  cx_mosquito_melee1h_description:
    "Опечатка, которая научилась летать. Здесь должен был стоять мушкетёр.",
  cx_mosquito_range1h: "Плюющийся москит",
  cx_mosquito_range1h_description: "Высасывает чернила из букв и плюёт ими в лицо.",
  cx_worm_range1h: "Книжный червь",
  cx_worm_range1h_description: "Питается библиотеками. Обычно его представляют поменьше.",
  cx_worm_rangeHeavy: "Энциклопедический червь",
  cx_worm_rangeHeavy_description:
    "Длиной в двадцать четыре тома и после указателя всё ещё голодный.",
  cx_foremother: "Праматерь",
  cx_foremother_description: "Первая фраза книги. Всё дальнейшее — её дети, и она ими недовольна.",
  cx_foremothersEyes: "Глаза Праматери",
  cx_tentacle_l: "Левое щупальце",
  cx_tentacle_r: "Правое щупальце",
  cx_galdemar: "Барон Galdemar",
  cx_galdemar_description:
    "Злодей из седьмой главы, при рапире и речи. То и дело косится на башню за спиной.",

  // Plague soldiers
  plagSolider_small_melee1h: "Ворон с саблей",
  plagSolider_small_melee1h_description:
    "Первую неделю в маске. Не видит даже своих ног, не то что чужих.",
  plagSolider_small_range1h: "Ворон-новобранец",
  plagSolider_small_range1h_description:
    "Показывает на тебя пальцем и кричит. Дальше справляются другие.",
  plagSolider_small_range2h: "Ворон-снайпер",
  plagSolider_small_range2h_description:
    "Кладёт винтовку на клюв. Устав это запрещает, но он всё равно попадает.",
  plagSolider_small_melee1hShoker: "Ворон с шокером",
  plagSolider_small_melee1hShoker_description:
    "Ему сказали, что дубинка успокаивает людей. Так и есть.",
  plagSolider_medium_range2h: "Гвардеец",
  plagSolider_medium_range2h_description:
    "Первым делом стреляет по рукам. После этого удары уже не те.",
  plagSolider_medium_range2hGrenade: "Гвардеец-гренадёр",
  plagSolider_medium_range2hGrenade_description:
    "На капсуле написано: лекарство. И мелким шрифтом: навсегда.",
  plagSolider_medium_melee1h: "Гвардеец-дуэлянт",
  plagSolider_medium_melee1h_description:
    "Отдаёт честь, шагает вперёд и требует, чтобы дрались только с ним.",
  plagSolider_medium_range2hShotgun: "Гвардеец-егерь",
  plagSolider_medium_range2hShotgun_description: "Следил за городскими голубями. Голуби кончились.",
  plagSolider_medium_range1h: "Гвардейский сержант",
  plagSolider_medium_range1h_description:
    "Кричит «Сомкнуть ряды!», и слушаются его, похоже, даже пули.",
  plagSolider_heavy_range2hGrenade: "Тяжёлый гренадёр",
  plagSolider_heavy_range2hGrenade_description:
    "Носит на спине целую аптеку и кидается ею полка за полкой.",
  plagSolider_heavy_melee1h: "Тяжёлый мечник",
  plagSolider_heavy_melee1h_description:
    "Доспех делали для памятника. Памятнику пришлось раздеться.",
  plagSolider_heavy_range2hShotgun: "Тяжёлый стрелок",
  plagSolider_heavy_range2hShotgun_description: "Стучится картечью. В двери, в стены, в гостей.",
  plagSolider_heavy_rangeHeavy: "Тяжёлый пулемётчик",
  plagSolider_heavy_rangeHeavy_description:
    "Под его огнём двигаешься как в каше. Причём в холодной.",
  plagSolider_heavy_meleeUnarmed: "Железный санитар",
  plagSolider_heavy_meleeUnarmed_description: "Ищет, где болит, находит и нажимает посильнее.",
  plagSolider_elite_range2h: "Военный",
  plagSolider_elite_range2h_description:
    "Личный стрелок генерала. Один выстрел в день, и домой пораньше.",
  plagSolider_elite_range2hRocket: "Элитный ракетчик",
  plagSolider_elite_range2hRocket_description: "В его ракетах дым, перец и государственный гимн.",
  plagSolider_elite_range2hShotgun: "Элитный каратель",
  plagSolider_elite_range2hShotgun_description:
    "Следит за комендантским часом. Час начинается, когда он тебя увидит.",
  plagSolider_elite_range1h: "Элитный телохранитель",
  plagSolider_elite_range1h_description:
    "Ему платят, чтобы он стоял там, куда летят пули. Он до сих пор жив, задумайся почему.",
  plagSolider_eliteInfected_range2h: "Кристальный военный",
  plagSolider_eliteInfected_range2h_description:
    "Маска приросла намертво. Приказы всё равно проходят.",
  plagSolider_eliteInfected_range2hRocket: "Кристальный ракетчик",
  plagSolider_eliteInfected_range2hRocket_description:
    "Принял лекарство на параде, у всех на глазах. Хлопали недолго.",
  plagSolider_eliteInfected_range2hShotgun: "Кристальный гвардеец-каратель",
  plagSolider_eliteInfected_range2hShotgun_description:
    "После лекарства ему не нужны ни сон, ни жалованье, ни повод.",
  plagSolider_eliteInfected_range1h: "Кристальный телохранитель",
  plagSolider_eliteInfected_range1h_description: "Пули теперь остаются в нём. Он их собирает.",
  plagSolider_scientist_mage: "Чумной доктор",
  plagSolider_scientist_mage_description:
    "Учит солдат жить за счёт чужого здоровья. Запись на месяц вперёд.",
  plagSolider_general: "Генерал Grezkin",
  plagSolider_general_description:
    "Город слушается его, а он слушается голоса из бутылки. Маску не снимал девять лет.",
  plagSolider_generalInfected: "Заражённый генерал",
  plagSolider_generalInfected_description:
    "Он выпил лекарство до дна. Где-то внутри ещё есть человек, который должен другу бутылку.",
  animal_dog_plagSolider: "Чумной пёс",
  animal_dog_plagSolider_description:
    "Нюх отличный, дыхание ужасное. Укус травит ещё долго после того, как пёс отцепился.",

  // Chosen
  chosen_ranged2hTesla: "Избранный громовержец",
  chosen_ranged2hTesla_description:
    "Отдал свою тень в обмен на свет. От его молний ноги делаются свинцовыми.",
  chosen_ranged2hPlasma: "Избранный светоносец",
  chosen_ranged2hPlasma_description: "Приносит свет лично в руки, и горит этот свет долго.",
  chosen_rangedHeavyMachinegun: "Избранный проповедник",
  chosen_rangedHeavyMachinegun_description:
    "В его проповеди девятьсот слов в минуту, и каждому достанется своё.",
  chosen_rangedHeavy: "Избранный звонарь",
  chosen_rangedHeavy_description: "Один выстрел, и какое-то время слышны только колокола.",
  chosen_melee1h: "Избранный паладин",
  chosen_melee1h_description: "Закрывает братьев щитом. Под его забралом один только свет.",

  // Dark sides of heroes; no card introduces them
  darkHero_rilk: "Тёмный Rilk",
  darkHero_solvane: "Тёмная Solvane",
  darkHero_brannoc: "Тёмный Brannoc",
  darkHero_wenna: "Тёмная Wenna",
  darkHero_cindra: "Тёмная Cindra",
  darkHero_korvald: "Тёмный Korvald",
  darkHero_hallek: "Тёмный Hallek",
  darkHero_veltran: "Тёмный Veltran",
  darkHero_tamsel: "Тёмная Tamsel",

  // The dark god's minions
  minion_small_meleeUnarmed: "Пепельный гремлин",
  minion_small_meleeUnarmed_description:
    "Вываливается из портала головой вперёд. Так же и дерётся.",
  minion_small_meleeUnarmed_blue: "Морозный гремлин",
  minion_small_meleeUnarmed_blue_description: "Холодные лапы, твёрдый лоб и ни одного вопроса.",
  minion_small_magic: "Шептун мрака",
  minion_small_magic_description:
    "Знает, чего каждый из вас боялся в пять лет, и шепчет это всем сразу.",
  minion_small_magic_red: "Шептун пламени",
  minion_small_magic_red_description: "Нашёптывает всякую чушь. Очень горячую чушь.",
  minion_small_ranged1h: "Плевальщик мрака",
  minion_small_ranged1h_description:
    "От самого плевка почти не больно. Больно следующие восемнадцать секунд.",
  minion_small_ranged1h_purple: "Ядовитый плевальщик",
  minion_small_ranged1h_purple_description: "Тренировался на цветах. Цветов больше нет.",
  minion_medium_meleeUnarmed: "Потрошитель теней",
  minion_medium_meleeUnarmed_description: "Его когти выпускают вместе с кровью и злость.",
  minion_medium_meleeUnarmed_red: "Кровавый потрошитель",
  minion_medium_meleeUnarmed_red_description: "Красный не его цвет. Он просто никогда не моется.",
  minion_medium_meleeUnarmed_green: "Болотный потрошитель",
  minion_medium_meleeUnarmed_green_description:
    "Сто лет прождал в тине и к светской беседе не расположен.",
  minion_medium_melee1h: "Фехтовальщик теней",
  minion_medium_melee1h_description: "Подзывает к себе и исчезает раньше, чем долетит удар.",
  minion_medium_melee1h_red: "Кровавый фехтовальщик",
  minion_medium_melee1h_red_description: "Он обожает танцевать. Танцпол сегодня ты.",
  minion_medium_melee1h_green: "Болотный фехтовальщик",
  minion_medium_melee1h_green_description:
    "Бить его всё равно что бить туман. Только туман даёт сдачи.",
  minion_medium_ranged1h: "Стрелок теней",
  minion_medium_ranged1h_description:
    "Рисует на одном из героев горящую метку. До одного его друзья считать умеют.",
  minion_medium_ranged1h_red: "Кровавый стрелок",
  minion_medium_ranged1h_red_description: "Он идёт на тепло. Надо было остывать заранее.",
  minion_medium_ranged1h_green: "Болотный стрелок",
  minion_medium_ranged1h_green_description: "Стреляет болотным газом и искрой. Запах бесплатно.",
  minion_heavy_magic: "Ночной тюремщик",
  minion_heavy_magic_description:
    "Сковывает всю команду одной цепью, чтобы никто не страдал в одиночку.",
  minion_heavy_magic_blue: "Морозный тюремщик",
  minion_heavy_magic_blue_description:
    "Его цепи такие холодные, что липнут к языку. Проверять не надо.",
  minion_heavy_magic_red: "Кровавый тюремщик",
  minion_heavy_magic_red_description: "Ключи он давно потерял и ни разу о них не вспомнил.",
  minion_heavy_ranged1h: "Ночная пушка",
  minion_heavy_ranged1h_description: "В темноте есть дыра, и она смотрит на тебя.",
  minion_heavy_ranged1h_blue: "Морозная пушка",
  minion_heavy_ranged1h_blue_description: "Снежки, как их представляет тот, кто ненавидит детей.",
  minion_heavy_ranged1h_red: "Кровавая пушка",
  minion_heavy_ranged1h_red_description: "Стреляет тем, что съела на завтрак. Ест она что попало.",
  minion_heavy_melee1h: "Ночной колосс",
  minion_heavy_melee1h_description: "Бьёт в землю, и все старые раны команды вспоминают о себе.",
  minion_heavy_melee1h_blue: "Морозный колосс",
  minion_heavy_melee1h_blue_description:
    "Ледник, который затаил обиду. Для ледника он даже торопится.",
  minion_heavy_melee1h_red: "Кровавый колосс",
  minion_heavy_melee1h_red_description: "Тёмный бог редко произносит речи. Это одна из них.",
};

// The enemies' abilities in Russian: the name that flashes in a fight, and the text of the enemy card.
// Words in capitals in a description are numbers that the game fills in from the ability's record.
import type * as en from "../en/mob_abilities";

/**
 * Supplies the Russian wording for enemy abilities as one flat table, where a name sits under an
 * ability id and its card text under the same id plus `_description`. The English table's keys are
 * the contract: `Record` over `keyof typeof` makes a missing or extra key a compile error, while
 * the type-only import adds nothing at run time. The values are plain strings, so a misspelt
 * placeholder still compiles; keep DAMAGE, EFF1_VALUE, EFF2_VALUE, EFF1_TIME and N1 letter for
 * letter. In a description, `\n\n` parts the joke from the effect. With EFF1_VALUE 20,
 * "EFF1_VALUE%" reads "20%", since the sign belongs to the text.
 */
export const mobAbilities: Record<keyof typeof en.mobAbilities, string> = {
  // Demons
  abl_daemon_bossFibbet: "Все на одного!",
  abl_daemon_bossFibbet_description:
    "Он указывает посохом, и весь двор повинуется.\n\nЕго сторона атакует только выбранного героя в течение EFF1_TIME с.",
  abl_daemon_small_spear: "Ниже пояса",
  abl_daemon_small_spear_description:
    "Целится в сердце, достаёт до пояса.\n\nНаносит одному герою урон: DAMAGE.",
  abl_daemon_small_range2h: "Прицеливание",
  abl_daemon_small_range2hShoot: "Дальний выстрел",
  abl_daemon_small_range2hShoot_description:
    "Глаз прищурен, язык высунут, хвост не шелохнётся.\n\nДолго целится, потом наносит одному герою урон: DAMAGE.",
  abl_daemon_medium_melee1h: "Толстая шкура",
  abl_daemon_medium_melee1h_description:
    "Он слышал все оскорбления на свете, и это заметно.\n\nПолучает на EFF1_VALUE% меньше урона в течение EFF1_TIME с.",
  abl_daemon_medium_range2h: "Коллективная кара",
  abl_daemon_medium_range2h_description:
    "Искать виноватого слишком долго.\n\nНаносит каждому герою урон: DAMAGE.",
  abl_daemon_heavy_melee1h: "Копыто под дых",
  abl_daemon_heavy_melee1h_description:
    "Попробуй прочесть заклинание, когда не вдохнуть.\n\nНаносит одному герою урон: DAMAGE.\nСпособности героя слабее на EFF1_VALUE в течение EFF1_TIME с.",
  abl_daemon_heavy_rangeHeavy: "Пушка от ворот",
  abl_daemon_heavy_rangeHeavy_description:
    "Её ставили против армий. Но и герой сгодится.\n\nНаносит одному герою урон: DAMAGE.",
  abl_daemon_heavyInfected_rangeHeavy: "Кристальная пушка",
  abl_daemon_heavyInfected_rangeHeavy_description:
    "Пушка та же, только теперь ей самой хочется стрелять.\n\nЧасто наносит одному герою урон: DAMAGE.",
  abl_daemon_mageFire: "Котельная",
  abl_daemon_mageFire_description:
    "Он открывает железную дверцу, которой тут раньше не было.\n\nСжигает EFF1_VALUE% полного здоровья одного героя за EFF1_TIME с.",
  abl_daemon_changeForm: "Обращение в веру",
  abl_daemon_changeForm_description:
    "Капля кристалла на лоб, короткий вопль, и верующих стало больше.\n\nПревращает одного из демонов в заражённого, а тот сильнее.",

  // Serpent race
  abl_poloz_scorp_light_rangeMashingun: "По рукам!",
  abl_poloz_scorp_light_rangeMashingun_description:
    "Умная очередь бьёт по руке, в которой меч.\n\nНаносит одному герою урон: DAMAGE.\nЕго атака ниже на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_poloz_scorp_light_melee: "Ржавое жало",
  abl_poloz_scorp_light_melee_description:
    "Ржавчина входит в комплект.\n\nНаносит одному герою урон: DAMAGE.\nЕщё EFF1_VALUE от кровотечения за EFF1_TIME с.",
  abl_poloz_scorp_light_rangeTesla: "Икота",
  abl_poloz_scorp_light_rangeTesla_description:
    "Искра на языке, и волшебное слово выходит боком.\n\nНаносит одному герою урон: DAMAGE.\nГерой не может применять способность в течение EFF1_TIME с.",
  abl_poloz_scorp_medium_melee1h: "Урок анатомии",
  abl_poloz_scorp_medium_melee1h_description:
    "С каждым порезом он узнаёт о тебе что-то новое.\n\nНаносит одному герою урон: DAMAGE.\nСвой шанс крита навсегда повышает на EFF1_VALUE%.",
  abl_poloz_scorp_medium_range1h: "Шипящий приказ",
  abl_poloz_scorp_medium_range1h_description:
    "Слов не разобрать. Зато хвост понятен каждому.\n\nАтака его стороны выше на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_poloz_flyer_melee1h: "Пикирование",
  abl_poloz_flyer_melee1h_description:
    "Ты пригибаешься. Он на это и рассчитывал.\n\nНаносит одному герою урон: DAMAGE.\nЕщё EFF1_VALUE от кровотечения за EFF1_TIME с.",
  abl_poloz_flyer_range1h: "Выстрел от солнца",
  abl_poloz_flyer_range1h_description:
    "Он ждёт, пока ты моргнёшь.\n\nНаносит одному герою урон: DAMAGE.",
  abl_poloz_borg_light_range2h: "С чистого листа",
  abl_poloz_borg_light_range2h_description:
    "Пуля против всего, что навешала магия.\n\nНаносит одному герою урон: DAMAGE.\nСнимает с него почти все эффекты, и полезные тоже.",
  abl_poloz_borg_light_melee2h: "Полный газ",
  abl_poloz_borg_light_melee2h_description:
    "На шее у него рычаг с надписью «не дёргать». Он дёргает.\n\nАтакует быстрее на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_poloz_borg_medium_range2h: "Каждому по одной",
  abl_poloz_borg_medium_range2h_description:
    "Он обходит строй, будто раздаёт конфеты.\n\nПо очереди наносит каждому герою урон: DAMAGE.",
  abl_poloz_borg_medium_melee2h: "Сердечный заряд",
  abl_poloz_borg_medium_melee2h_description:
    "Клинок заряжается прямо от груди. Врачи против.\n\nРанит себя, а потом наносит одному герою урон: DAMAGE.",
  abl_poloz_borg_heavy_melee2h: "Запчасти",
  abl_poloz_borg_heavy_melee2h_description:
    "Что отвалится от тебя, ему ещё пригодится.\n\nНаносит одному герою урон: DAMAGE, а себя чинит.",
  abl_poloz_borg_heavy_range2h: "Личное приветствие",
  abl_poloz_borg_heavy_range2h_description:
    "Ствол поворачивается, кивает и переходит к следующему гостю.\n\nПо очереди наносит каждому герою урон: DAMAGE.",
  abl_poloz_scorpionSuicide: "Тёплые объятия",
  abl_poloz_scorpionSuicide_description:
    "Чем больше ты ему нравишься, тем быстрее он тикает.\n\nВскоре после появления взрывается. Урон одному герою: DAMAGE.",
  abl_oskelt_spawn: "Пополнение",
  abl_oskelt_spawn_description:
    "Синяя пасть открывается, и оттуда лезет кто-то маленький и вооружённый.\n\nВ бой вступает новый скорпион.",
  abl_oskelt_fireBreath: "Горячий воздух",
  abl_oskelt_fireBreath_description:
    "Прикрывать рот эту голову не научили.\n\nНаносит всем, кроме себя, и своим тоже, урон: DAMAGE.",
  abl_poloz_oskelt: "Сон о саде",
  abl_poloz_oskelt_description:
    "Яблони, птички, гамак. А потом зубы.\n\nОглушает одного героя на EFF1_TIME с.",

  // Duskfall
  abl_df_soldier_heal: "Аптечка",
  abl_df_soldier_heal_description:
    "Бинт, глоток из фляги и пара слов о твоей родне.\n\nЛечит себя.",
  abl_df_soldier_range2h: "Не дышать",
  abl_df_soldier_range2h_description:
    "Он задержал дыхание. Тебе тоже стоит.\n\nЦелится EFF1_TIME с, потом следует один тяжёлый выстрел.",
  abl_df_soldier_range2hShoot: "Выстрел снайпера",
  abl_df_soldier_range2hShoot_description:
    "Звук придёт чуть позже.\n\nНаносит одному герою урон: DAMAGE.",
  abl_df_soldier_range2hGrenade: "Всем, кого касается",
  abl_df_soldier_range2hGrenade_description:
    "На гранате нет адреса, поэтому она заходит ко всем.\n\nНаносит каждому герою урон: DAMAGE.",
  abl_df_soldier_range2hShotgun: "Решето",
  abl_df_soldier_range2hShotgun_description:
    "В упор целиться не нужно. А он всегда в упор.\n\nНаносит одному герою урон: DAMAGE.\nЕщё EFF1_VALUE от кровотечения за EFF1_TIME с.",
  abl_df_ubermerd_range2hFlamer: "Генеральная уборка",
  abl_df_ubermerd_range2hFlamer_description:
    "Начинает с угла и понемногу доходит до тебя.\n\nСжигает N1% полного здоровья каждого героя за EFF1_TIME с.",
  abl_df_ubermerd_range2hPoison: "Борьба с вредителями",
  abl_df_ubermerd_range2hPoison_description:
    "На этикетке крыса, череп и, помельче, ты.\n\nОтравляет одного героя: EFF1_VALUE урона за EFF1_TIME с.",
  abl_df_ubermerd_range2hPlasma: "Пятновыводитель",
  abl_df_ubermerd_range2hPlasma_description:
    "Выводит вино, чернила и героев.\n\nНаносит одному герою урон: DAMAGE.",
  abl_df_juggernaut_melee1hDrill: "Сквозной тоннель",
  abl_df_juggernaut_melee1hDrill_description:
    "Бур оставляет дыру в броне, а пользуются ею все.\n\nНаносит одному герою урон: DAMAGE.\nГерой получает на EFF1_VALUE% больше урона в течение EFF1_TIME с.",
  abl_df_juggernaut_melee1hFist: "Счёт до десяти",
  abl_df_juggernaut_melee1hFist_description:
    "Сначала видно кулак, потом звёзды, потом опять кулак.\n\nНаносит одному герою урон: DAMAGE.\nОглушает его на EFF1_TIME с.",
  abl_df_juggernaut_range2hMashinegun: "Бесконечная лента",
  abl_df_juggernaut_range2hMashinegun_description:
    "Лента входит сзади, и конца у неё не видно.\n\nНаносит одному герою урон: DAMAGE.",
  abl_df_juggernaut_range2hPlasma: "Открытая топка",
  abl_df_juggernaut_range2hPlasma_description:
    "Он просто снимает крышку.\n\nНаносит одному герою урон: DAMAGE.",
  abl_df_valkyrie_range1hPistol: "Кому сегодня пасть",
  abl_df_valkyrie_range1hPistol_description:
    "Своих она укрывает крыльями, а смотрит на одного из твоих.\n\nЕё сторона получает на EFF1_VALUE% меньше урона в течение EFF1_TIME с.\nВсе они атакуют одного героя.",
  abl_df_valkyrie_range1hTesla: "Бегом марш!",
  abl_df_valkyrie_range1hTesla_description:
    "Кнут из молнии над головами колонны.\n\nЕё сторона атакует быстрее на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_df_valkyrie_range1hPlasma: "Боевой гимн",
  abl_df_valkyrie_range1hPlasma_description:
    "Все девять куплетов, и всё с воздуха.\n\nАтака её стороны выше на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_df_victim_melee1h: "Последнее желание",
  abl_df_victim_melee1h_description:
    "Он обнимает, шепчет «спасибо» и лопается.\n\nГибнет и наносит одному герою урон: DAMAGE.\nШанс крита у героя ниже на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_df_scientist_range1h: "Полевые испытания",
  abl_df_scientist_range1h_description:
    "Тебя уже вписали в левую колонку.\n\nОтравляет каждого героя: EFF1_VALUE урона за EFF1_TIME с.",
  abl_df_turret_shield: "Закрытые ставни",
  abl_df_turret_shield_description:
    "Табличка говорит, что никого нет дома. Пулемёт не согласен.\n\nСтавит щит, который поглощает урон: EFF1_VALUE.\nЩит держится EFF1_TIME с.",
  abl_df_ufodrone_debuffAbilityDmg: "Серый луч",
  abl_df_ufodrone_debuffAbilityDmg_description:
    "В этом свете чудеса выглядят немного глупо.\n\nСпособности одного героя слабее на EFF1_VALUE в течение EFF1_TIME с.",
  abl_df_ufodrone_suicide: "Аварийная посадка",
  abl_df_ufodrone_suicide_description:
    "Место для посадки найдено. Ты на нём стоишь.\n\nВскоре после появления взрывается. Урон одному герою: DAMAGE.",
  abl_df_exoskeleton_heavyGun: "Ровная струя",
  abl_df_exoskeleton_heavyGun_description:
    "Отдачу берёт на себя каркас, остальное достаётся тебе.\n\nНаносит одному герою урон: DAMAGE.",
  abl_df_exoskeleton_riffle: "Стопор суставов",
  abl_df_exoskeleton_riffle_description:
    "Суставы щёлкают и застывают, один за другим.\n\nЦелится EFF1_TIME с, потом следует один тяжёлый выстрел.",
  abl_df_exoskeleton_riffleShoot: "Выстрел из тисков",
  abl_df_exoskeleton_riffleShoot_description:
    "Будто в тебя стрелял верстак, только злее.\n\nНаносит одному герою урон: DAMAGE.",
  abl_df_exoskeleton_tankBuff: "Только после меня",
  abl_df_exoskeleton_tankBuff_description:
    "Со скрипом выходит вперёд и раскидывает руки.\n\nПолучает на EFF1_VALUE% меньше урона в течение EFF1_TIME с.\nПритягивает твои атаки.",
  abl_df_vakrinState1: "Перекличка",
  abl_df_vakrinState1_description:
    "Он зачитывает имена и отмечает их пулями.\n\nПо очереди наносит каждому герою урон: DAMAGE.",
  abl_df_vakrinState2: "Последняя перекличка",
  abl_df_vakrinState2_description:
    "Имена он забыл, а пули остались.\n\nПо очереди наносит каждому герою урон: DAMAGE.",
  abl_df_grausel: "Проверка на прочность",
  abl_df_grausel_description:
    "Стреляет с обеих рук и смотрит, что ещё стоит.\n\nНаносит каждому герою урон огнём: DAMAGE.",

  // Aliens
  abl_alien_robotSpider_grenade: "Отложил яйцо",
  abl_alien_robotSpider_grenade_description:
    "Круглое, тёплое, вылупляется сразу.\n\nНаносит каждому герою урон: DAMAGE.",
  abl_alien_robotSpider_grenadeFire: "Яйцо вкрутую",
  abl_alien_robotSpider_grenadeFire_description:
    "До подачи хранить при девятистах градусах.\n\nНаносит каждому герою урон огнём: DAMAGE.",
  abl_alien_robotSpider_grenadeElectrical: "Яйцо-болтунья",
  abl_alien_robotSpider_grenadeElectrical_description:
    "Моток проволоки, который хочет быть поближе к каждому.\n\nНаносит каждому герою урон током: DAMAGE.",
  abl_alien_robotSpider_bleed: "Плановая операция",
  abl_alien_robotSpider_bleed_description:
    "Швы в твою страховку не входят.\n\nНаносит одному герою урон: DAMAGE.\nЕщё EFF1_VALUE от кровотечения за EFF1_TIME с.",
  abl_alien_robotHeavy_damage: "Штабелирование",
  abl_alien_robotHeavy_damage_description:
    "Тяжёлое кладут вниз. Тебя тоже кладут вниз.\n\nНаносит одному герою урон, не меньше чем DAMAGE.",
  abl_alien_robotHeavy_overheat: "Перегрев",
  abl_alien_robotHeavy_overheat_description:
    "Все лампы загораются красным, и как же ему хорошо.\n\nАтакует быстрее на EFF1_VALUE% в течение EFF1_TIME с.\nСам за это время теряет EFF2_VALUE здоровья.",
  abl_alien_robotMedium_pickTarget: "Личное дело",
  abl_alien_robotMedium_pickTarget_description:
    "Он сверил твоё лицо со списком. Список короткий.\n\nТеперь он атакует только выбранного героя.",
  abl_alien_fly_cocon: "Кокон",
  abl_alien_fly_cocon_description:
    "«Ещё пять минуточек», — жужжит он и натягивает одеяло.\n\nПрячется на EFF1_TIME с и выходит здоровым, если не разбить кокон. Прочность: EFF1_VALUE% его здоровья.",
  abl_alien_hamat_shield: "Групповая страховка",
  abl_alien_hamat_shield_description:
    "Взнос вычтут из твоей добычи.\n\nНакрывает щитами всю свою сторону на EFF1_TIME с.\nКаждый щит поглощает урон: EFF1_VALUE.",
  abl_alien_hamat_damage: "Трофейный выстрел",
  abl_alien_hamat_damage_description:
    "Аккуратно за ухо, чтобы не портить шкурку.\n\nНаносит одному герою урон: DAMAGE.",
  abl_alien_hamat_damageFire: "Барбекю",
  abl_alien_hamat_damageFire_description:
    "Соус он принёс с собой.\n\nНаносит одному герою урон огнём: DAMAGE.",
  abl_alien_hamat_damageTesla: "Электрорыбалка",
  abl_alien_hamat_damageTesla_description:
    "Запрещена в восьми системах. Эта девятая.\n\nНаносит одному герою урон током: DAMAGE.",
  abl_alien_veylan_stun: "Забытое слово",
  abl_alien_veylan_stun_description:
    "Оно вертелось на языке. Слово было «пригнись».\n\nНаносит одному герою урон: DAMAGE.\nОглушает его на EFF1_TIME с.",
  abl_alien_veylan_reflect: "Книга ударов",
  abl_alien_veylan_reflect_description:
    "Он всё записывает и возвращает с процентами.\n\nУдерживает EFF1_VALUE% урона в течение EFF1_TIME с.\nПотом швыряет накопленное во всех героев.",
  abl_alien_quorVesh_boss: "Научная критика",
  abl_alien_quorVesh_boss_description:
    "Он хотел бы указать на ряд слабых мест.\n\nНаносит каждому герою урон током: DAMAGE.",

  // Book world
  abl_cx_deepOne_hasteLifeSteal: "Запах крови",
  abl_cx_deepOne_hasteLifeSteal_description:
    "Капля в воде, и стол накрыт.\n\nАтакует быстрее на EFF1_VALUE% в течение EFF1_TIME с.\nЛечится на EFF2_VALUE% нанесённого урона.",
  abl_cx_drowned_melee1h: "Холодная волна",
  abl_cx_drowned_melee1h_description:
    "Море приходит, море уходит и забирает твои благословения.\n\nНаносит одному герою урон: DAMAGE.\nСмывает с него почти все эффекты.",
  abl_cx_drowned_magic: "Проклятие моряка",
  abl_cx_drowned_magic_description:
    "Отныне твоя монета падает только на ребро.\n\nНаносит одному герою урон: DAMAGE.\nШанс крита у героя ниже на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_cx_splitBlind: "Чернила в глаза",
  abl_cx_splitBlind_description:
    "Добро пожаловать на страницу без картинок.\n\nНаносит одному герою урон: DAMAGE.\nГерой промахивается в EFF1_VALUE% атак в течение EFF1_TIME с.",
  abl_cx_giant: "Тяжёлая проза",
  abl_cx_giant_description:
    "Длинно, медленно и бьёт, когда уже не ждёшь.\n\nНаносит одному герою урон: DAMAGE.\nОглушает его на EFF1_TIME с.",
  abl_cx_worm: "Вдумчивое чтение",
  abl_cx_worm_description:
    "Начинает с обложки и вгрызается дальше.\n\nНаносит одному герою урон: DAMAGE.\nЕщё EFF1_VALUE от кровотечения за EFF1_TIME с.",

  // Plague soldiers
  abl_ps_small_melee1h: "Неловкий удар",
  abl_ps_small_melee1h_description:
    "Метил он в другую руку. Но колдуют как раз этой.\n\nНаносит одному герою урон: DAMAGE.\nСпособности героя слабее на EFF1_VALUE в течение EFF1_TIME с.",
  abl_ps_small_range1h: "Вон он!",
  abl_ps_small_range1h_description:
    "Показывает так усердно, что слетает перчатка.\n\nЕго сторона атакует только одного героя в течение EFF1_TIME с.",
  abl_ps_small_range2h: "Клюв на упор",
  abl_ps_small_range2h_description:
    "Клюв вниз, ствол вверх, никому не двигаться.\n\nЦелится EFF1_TIME с, потом следует один тяжёлый выстрел.",
  abl_ps_small_range2hShoot: "Вороний глаз",
  abl_ps_small_range2hShoot_description:
    "Первый удачный выстрел за всю карьеру.\n\nНаносит одному герою урон: DAMAGE.",
  abl_ps_small_melee1hShoker: "Успокоительное",
  abl_ps_small_melee1hShoker_description:
    "«Успокойтесь», — говорит он и помогает успокоиться.\n\nНаносит одному герою урон: DAMAGE.\nОглушает его на EFF1_TIME с.",
  abl_ps_medium_range2h: "Предупредительный",
  abl_ps_medium_range2h_description:
    "Через рукав. Вместе с рукой.\n\nНаносит одному герою урон: DAMAGE.\nАтака героя ниже на EFF1_VALUE% в течение EFF1_TIME с.",
  abl_ps_Grenade: "Всеобщая прививка",
  abl_ps_Grenade_description:
    "В очередь вставать не нужно, хватит всем.\n\nНаносит каждому герою урон: DAMAGE.",
  abl_ps_melee1h: "Требую сатисфакции!",
  abl_ps_melee1h_description:
    "Летит перчатка, и драться с кем-то другим теперь невежливо.\n\nВсе герои атакуют его в течение EFF1_TIME с.",
  abl_ps_shotgun: "Картечь",
  abl_ps_shotgun_description:
    "Дыр больше, чем рук, чтобы их зажать.\n\nОдин герой теряет от кровотечения EFF1_VALUE здоровья за EFF1_TIME с.",
  abl_ps_medium_range1h: "Сомкнуть ряды!",
  abl_ps_medium_range1h_description:
    "Плечом к плечу, клювом в затылок.\n\nЕго сторона получает на EFF1_VALUE% меньше урона в течение EFF1_TIME с.",
  abl_ps_heavy_rangeHeavy: "Холодная каша",
  abl_ps_heavy_rangeHeavy_description:
    "Поднимаешь ногу сегодня, ставишь на той неделе.\n\nНаносит одному герою урон: DAMAGE.\nГерой почти не атакует в течение EFF1_TIME с.",
  abl_ps_heavy_meleeUnarmed: "Здесь болит?",
  abl_ps_heavy_meleeUnarmed_description:
    "Где болит? Остальным тоже интересно.\n\nНаносит одному герою урон: DAMAGE.\nГерой получает на EFF1_VALUE% больше урона в течение EFF1_TIME с.",
  abl_ps_elite_range2h: "Выстрел дня",
  abl_ps_elite_range2h_description:
    "Складывает газету, стреляет, разворачивает газету.\n\nНаносит одному герою урон: DAMAGE.",
  abl_ps_elite_range2hRocket: "День города",
  abl_ps_elite_range2hRocket_description:
    "Дым трёх цветов, и ни одного не видно.\n\nКаждый герой промахивается в EFF1_VALUE% атак в течение EFF1_TIME с.",
  abl_ps_elite_range1h: "За это мне платят",
  abl_ps_elite_range1h_description:
    "На линию огня он выходит, как другие в контору.\n\nПритягивает EFF1_VALUE% твоих атак и получает на EFF2_VALUE% меньше урона в течение EFF1_TIME с.",
  abl_ps_scientist_mage: "День донора",
  abl_ps_scientist_mage_description:
    "Его пациентам нужна кровь. Твоя подходит.\n\nЕго сторона лечится на EFF1_VALUE% нанесённого урона в течение EFF1_TIME с.",
  abl_ps_general_main: "Приказ генерала",
  abl_ps_general_main_description:
    "Смотрит на карту, потом на тебя и что-то вычёркивает.\n\nЛибо ослабляет способности одного героя, либо ведёт своих в атаку.",
  abl_ps_general: "Разжалование",
  abl_ps_general_description:
    "Срывает нашивки вместе с рукавом.\n\nНаносит одному герою урон: DAMAGE.\nСпособности героя слабее на EFF1_VALUE в течение EFF1_TIME с.",
  abl_ps_general2: "Поднятая рука",
  abl_ps_general2_description:
    "Вся площадь затаила дыхание.\n\nЖдёт EFF1_TIME с, потом поднимает своих в атаку.",
  abl_ps_general2buff: "В атаку!",
  abl_ps_general2buff_description:
    "Рука опускается.\n\nАтака его стороны выше на EFF1_VALUE% в течение EFF1_TIME с.",

  // The dark god's minions
  abl_minion_small_meleeUnarmed: "Головой вперёд",
  abl_minion_small_meleeUnarmed_description:
    "Голова пустая, зато твёрдая.\n\nНаносит одному герою урон: DAMAGE.\nОглушает его на EFF1_TIME с.",
  abl_minion_small_magic: "Детские страхи",
  abl_minion_small_magic_description:
    "Тот, кто жил под кроватью, передаёт привет.\n\nНаносит каждому герою урон: DAMAGE.",
  abl_minion_small_ranged1h: "Неизгладимый след",
  abl_minion_small_ranged1h_description:
    "Это просто пятнышко. Пятнышко растёт.\n\nКаждый герой теряет EFF1_VALUE здоровья за EFF1_TIME с.",
  abl_minion_medium_meleeUnarmed: "Кровопускание",
  abl_minion_medium_meleeUnarmed_description:
    "Старинное средство от злости. Первой уходит злость.\n\nОдин герой теряет EFF1_VALUE здоровья за EFF1_TIME с и от ударов не злится.",
  abl_minion_medium_melee1h: "Танец теней",
  abl_minion_medium_melee1h_description:
    "Машет тебе сразу из трёх мест.\n\nПритягивает EFF1_VALUE% твоих атак и уворачивается чаще на EFF2_VALUE% в течение EFF1_TIME с.",
  abl_minion_medium_ranged1h: "Горящая метка",
  abl_minion_medium_ranged1h_description:
    "Мишень удалась, и она на тебе.\n\nНаносит одному герою урон огнём: DAMAGE.\nВсе целятся в метку в течение EFF1_TIME с.",
  abl_minion_heavy_magic: "Общая судьба",
  abl_minion_heavy_magic_description:
    "Одна цепь на всех. Он зовёт это дружбой.\n\nУдар по одному герою ранит и остальных в течение EFF1_TIME с.",
  abl_minion_heavy_ranged1h: "Чёрный залп",
  abl_minion_heavy_ranged1h_description:
    "Темнеет трижды, по разу на каждого.\n\nПо очереди наносит каждому герою урон: DAMAGE.",
  abl_minion_heavy_melee1h: "Старые раны",
  abl_minion_heavy_melee1h_description:
    "Земля вздрагивает, и каждый шрам вспоминает свой день рождения.\n\nНаносит каждому герою урон: DAMAGE.\nГерои получают на EFF1_VALUE% больше урона в течение EFF1_TIME с.",
};

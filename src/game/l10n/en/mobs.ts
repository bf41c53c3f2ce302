// The enemies in English: under its id each one's name, and what the card says that introduces it.

export const mobs = {
  // Demons
  daemon_small_spearFirstFight: "Lost Imp",
  daemon_small_spearFirstFight_description:
    "Took a wrong turn at the lava and met a knight. Some days are like that.",
  daemon_small_spearTutorial: "Imp Recruit",
  daemon_small_spearTutorial_description:
    "Got his spear this morning. Was told that the pointed end goes towards you.",
  daemon_small_range2hTutorial: "Imp Marksman",
  daemon_small_range2hTutorial_description:
    "Has never hit anything that moves. Stand still and make his day.",
  daemon_smallInfected_range2hTutorial: "Crystal Marksman",
  daemon_smallInfected_range2hTutorial_description:
    "The crystal grew into his eye, and now he aims better. Nobody is happy about it.",
  daemon_medium_spearTutorial: "Punisher Demon",
  daemon_medium_spearTutorial_description:
    "Punishes sinners, latecomers and people who ask what for.",
  daemon_mediumInfected_spearTutorial: "Crystal Punisher",
  daemon_mediumInfected_spearTutorial_description:
    "He used to read out the charges first. The crystal has no patience for paperwork.",
  daemon_small_spearSpecial: "Imp Ringleader",
  daemon_small_spearSpecial_description:
    "Promoted for bravery: he was the last to notice that the others had run.",
  daemon_small_range2hSpecial: "Imp Sniper",
  daemon_small_range2hSpecial_description:
    "Lies on his belly for hours. Some say he aims, some say he naps.",
  daemon_small_range2h: "Imp Rifleman",
  daemon_small_range2h_description:
    "He takes his time over one long shot. Interrupt him. He hates that.",
  daemon_small_spear: "Imp Spearman",
  daemon_small_spear_description:
    "Small, loud and all elbows. Hell sends him first, because he is cheap.",
  daemon_small_mage: "Crystal Preacher",
  daemon_small_mage_description:
    "He has seen the light inside the crystal and shares it with his friends. They do not get a vote.",
  daemon_small_mageFire: "Imp Stoker",
  daemon_small_mageFire_description:
    "Worked at the boilers until he found that people burn as well.",
  daemon_smallInfected_range2h: "Crystal Rifleman",
  daemon_smallInfected_range2h_description:
    "His rifle has grown into his paws. He cannot miss, and he cannot scratch.",
  daemon_smallInfected_spear: "Crystal Spearman",
  daemon_smallInfected_spear_description: "He rings faintly when hit. Try for a tune.",
  daemon_smallInfected_mage: "Crystal Prophet",
  daemon_smallInfected_mage_description:
    "The preacher after his own sermon. He glitters when he is angry, and he is always angry.",
  daemon_smallInfected_mageFire: "Crystal Stoker",
  daemon_smallInfected_mageFire_description:
    "Fire behind glass, like a lantern. A lantern that throws itself at you.",
  daemon_medium_range2h: "Punisher Grenadier",
  daemon_medium_range2h_description: "One grenade, many sinners. He calls it efficiency.",
  daemon_medium_spear: "Punisher",
  daemon_medium_spear_description:
    "Wings, tail and a hide that hardens when he is annoyed. Annoying him is easy.",
  daemon_mediumInfected_range2h: "Crystal Grenadier",
  daemon_mediumInfected_range2h_description:
    "Throws grenades and, when those run out, pieces of himself.",
  daemon_mediumInfected_spear: "Crystal Executioner",
  daemon_mediumInfected_spear_description: "The hide was hard before. Now it cuts as well.",
  daemon_heavy_rangeHeavy: "Hellgunner",
  daemon_heavy_rangeHeavy_description:
    "He carries the gun that used to guard the gate. The gate misses it.",
  daemon_heavy_melee1h: "Hell Butcher",
  daemon_heavy_melee1h_description:
    "After one of his blows even the strongest spell comes out as a cough.",
  daemon_heavyInfected_rangeHeavy: "Crystal Hellgunner",
  daemon_heavyInfected_rangeHeavy_description:
    "Reloads twice as fast since he stopped having to blink.",
  daemon_heavyInfected_melee1h: "Crystal Butcher",
  daemon_heavyInfected_melee1h_description: "Half a ton of bad mood with a facet cut.",
  daemon_bossFibbet: "Fibbet",
  daemon_bossFibbet_description:
    "Same name, same nose, a much bigger crown. Your little guide turns pale and says he has no brother.",

  // Serpent race
  poloz_rat: "Sewer Rat",
  poloz_rat_description:
    "Fed on machine oil and leftovers of leftovers. Thinks it owns the tunnel, and it has a point.",
  poloz_scorp_light_melee: "Scorpling",
  poloz_scorp_light_melee_description:
    "A toy of steel with a sting. The serpents give it to children.",
  poloz_scorp_light_rangeMashingun: "Scorpling Gunner",
  poloz_scorp_light_rangeMashingun_description:
    "Somebody mounted a machine gun on a scorpion, and nobody said no.",
  poloz_scorp_light_rangeTesla: "Scorpling Arc",
  poloz_scorp_light_rangeTesla_description:
    "Its spark jumps into your mouth and turns spells into hiccups.",
  poloz_scorp_light_meleeTnt: "Scorpling Bomb",
  poloz_scorp_light_meleeTnt_description: "It runs up to you, happy and ticking. Do not pet it.",
  poloz_scorp_light_rangeMashingunTnt: "Gunner Bomb",
  poloz_scorp_light_rangeMashingunTnt_description:
    "Shoots until the fuse is gone. Then it comes over to say goodbye.",
  poloz_scorp_light_rangeTeslaTnt: "Arc Bomb",
  poloz_scorp_light_rangeTeslaTnt_description:
    "A flying spark and a barrel of powder in one shell. The engineer was on a deadline.",
  poloz_flyer_melee1h: "Winged Blade",
  poloz_flyer_melee1h_description:
    "Dives, cuts, rises and watches the wound from above, like a critic.",
  poloz_flyer_range1h: "Winged Gunman",
  poloz_flyer_range1h_description:
    "A serpent with wings and a pistol. Evolution had nothing to do with it.",
  poloz_scorp_medium_melee1h: "Scorpion Guard",
  poloz_scorp_medium_melee1h_description:
    "Serpent above, scorpion below. Each of his blows teaches him where the next one hurts more.",
  poloz_scorp_medium_range1h: "Scorpion Sergeant",
  poloz_scorp_medium_range1h_description:
    "He hisses orders, and everything around him hits harder.",
  poloz_borg_light_melee2h: "Serpent Slasher",
  poloz_borg_light_melee2h_description:
    "Pulls a lever on his own neck and turns into a blur with a sword in it.",
  poloz_borg_light_range2h: "Serpent Scout",
  poloz_borg_light_range2h_description: "His rounds knock off curses, blessings and hats alike.",
  poloz_borg_medium_melee2h: "Serpent Berserker",
  poloz_borg_medium_melee2h_description:
    "Charges his blade from his own heart. It hurts him a little and you a lot.",
  poloz_borg_medium_range2h: "Serpent Trooper",
  poloz_borg_medium_range2h_description: "One bullet for everybody. He was raised to share.",
  poloz_borg_heavy_melee2h: "Serpent Hulk",
  poloz_borg_heavy_melee2h_description:
    "More piston than serpent. What he knocks out of you he screws into himself.",
  poloz_borg_heavy_range2h: "Serpent Cannoneer",
  poloz_borg_heavy_range2h_description:
    "He walks like a bank safe and greets each of you personally.",
  poloz_borg_lightInfected_melee2h: "Crystal Slasher",
  poloz_borg_lightInfected_melee2h_description:
    "Cold blood, warm engine, and something in between that grows.",
  poloz_borg_lightInfected_range2h: "Crystal Scout",
  poloz_borg_lightInfected_range2h_description: "Sent out to find the infection. Has found it.",
  poloz_borg_mediumInfected_melee2h: "Crystal Berserker",
  poloz_borg_mediumInfected_melee2h_description:
    "The heart that charged his blade has been replaced. The new one does not tire.",
  poloz_borg_mediumInfected_range2h: "Crystal Trooper",
  poloz_borg_mediumInfected_range2h_description:
    "He sheds his skin once a week and leaves a chandelier behind.",
  poloz_borg_heavyInfected_melee2h: "Crystal Hulk",
  poloz_borg_heavyInfected_melee2h_description:
    "The crystal ate the serpent and kept the pistons for company.",
  poloz_borg_heavyInfected_range2h: "Crystal Cannoneer",
  poloz_borg_heavyInfected_range2h_description: "The safe is open, and something bright looks out.",
  poloz_lurran: "Lurran",
  poloz_lurran_description:
    "Brannoc knows this man's walk, his knife and his birthday. The man in the cobra hood knows none of it.",
  poloz_oskelt_head1: "Jaws of Birth",
  poloz_oskelt_head1_description:
    "Oskelt's blue head. Whatever it swallows comes back as a scorpion.",
  poloz_oskelt_head2: "Jaws of Fire",
  poloz_oskelt_head2_description:
    "Oskelt's red head. It breathes on everybody, the other two heads included.",
  poloz_oskelt_head3: "Jaws of Eden",
  poloz_oskelt_head3_description:
    "Oskelt's green head. It whispers of a garden, and you stand there and listen.",

  // Duskfall
  df_soldier_range1h: "Occupier Medic",
  df_soldier_range1h_description: "Carries a first-aid kit for one. Guess who the one is.",
  df_soldier_melee1h: "Occupier Berserker",
  df_soldier_melee1h_description:
    "Gas mask, blade, no volume control. Bandages himself while he swears.",
  df_soldier_range2h: "Occupier Sniper",
  df_soldier_range2h_description: "When he goes quiet, he is aiming. When he is loud, he has hit.",
  df_soldier_range2hGrenade: "Occupier Grenadier",
  df_soldier_range2hGrenade_description: "He never aims at anyone in particular. It seems rude.",
  df_soldier_range2hShotgun: "Trench Fighter",
  df_soldier_range2hShotgun_description:
    "His shot leaves so many holes that you bleed from places you did not know.",
  df_soldier_rangeHeavy: "Occupier Machine Gunner",
  df_soldier_rangeHeavy_description: "The gun weighs forty kilos, the medals another five.",
  df_ubermerd_range2hFlamer: "Flame Purifier",
  df_ubermerd_range2hFlamer_description:
    "A rubber suit with a fire inside a bottle. He disinfects villages.",
  df_ubermerd_range2hTesla: "Storm Purifier",
  df_ubermerd_range2hTesla_description:
    "Rubber does not conduct. He is very sure of it and tests it daily.",
  df_ubermerd_range2hPoison: "Poison Purifier",
  df_ubermerd_range2hPoison_description:
    "What comes out of his hose kills weeds, rats and small nations.",
  df_ubermerd_range2hPlasma: "Plasma Purifier",
  df_ubermerd_range2hPlasma_description: "Cleans so well that only the outline stays on the wall.",
  df_juggernaut_melee1hDrill: "Drill Juggernaut",
  df_juggernaut_melee1hDrill_description: "Built for tunnels. Armour is just a very short tunnel.",
  df_juggernaut_melee1hFist: "Juggernaut Bruiser",
  df_juggernaut_melee1hFist_description:
    "A house that learned to box. One hit and you count bricks.",
  df_juggernaut_range2hMashinegun: "Juggernaut Gunner",
  df_juggernaut_range2hMashinegun_description:
    "The operator sits inside with headphones on. He cannot hear you surrender.",
  df_juggernaut_rangeHeavy: "Siege Juggernaut",
  df_juggernaut_rangeHeavy_description:
    "It was meant for fortresses. There are none left, so it is after you.",
  df_juggernaut_range2hPlasma: "Plasma Juggernaut",
  df_juggernaut_range2hPlasma_description: "Warms up for a minute and cools down for a week.",
  df_valkyrie_range1hPistol: "Valkyrie Captain",
  df_valkyrie_range1hPistol_description:
    "She picks who falls today and makes sure that it is none of hers.",
  df_valkyrie_range1hTesla: "Storm Valkyrie",
  df_valkyrie_range1hTesla_description:
    "One crack of her lightning, and the whole squad marches at double time.",
  df_valkyrie_range1hPlasma: "Plasma Valkyrie",
  df_valkyrie_range1hPlasma_description:
    "She sings on the wing. The soldiers below aim to the melody.",
  df_victim_melee1h: "Test Subject",
  df_victim_melee1h_description:
    "Number 214 was promised a warm meal. He has one wish left, and it explodes.",
  df_scientist_range1h: "Field Scientist",
  df_scientist_range1h_description: "Throws test tubes and writes down who coughs.",
  df_turret_rangeMashingun: "Gun Turret",
  df_turret_rangeMashingun_description:
    "It has one opinion and turns it through three hundred and sixty degrees.",
  df_turret_rangeRocket: "Rocket Turret",
  df_turret_rangeRocket_description:
    "Comes with a manual of nine hundred pages. Page one: stand behind it.",
  df_turret_rangeTesla: "Tesla Turret",
  df_turret_rangeTesla_description: "Hums to itself. If the humming stops, duck.",
  df_ufodrone_rangeMashingun: "Saucer Gunner",
  df_ufodrone_rangeMashingun_description:
    "Duskfall swears that there is nobody inside. Something inside waves.",
  df_ufodrone_rangePlasma: "Plasma Saucer",
  df_ufodrone_rangePlasma_description:
    "Flat, fast and unimpressed by magic. Under its lamp spells go limp.",
  df_ufodrone_rangeTesla: "Storm Saucer",
  df_ufodrone_rangeTesla_description: "Follows you home and dims the lights, and then your spells.",
  df_ufodrone_rangeTnt: "Suicide Saucer",
  df_ufodrone_rangeTnt_description: "It has no gun, no pilot and no plan for tomorrow.",
  df_exoskeleton_HeavyGun: "Gunner in Exoskeleton",
  df_exoskeleton_HeavyGun_description:
    "The frame walks by itself. The man inside has been asleep since Tuesday.",
  df_exoskeleton_Riffle: "Marksman in Exoskeleton",
  df_exoskeleton_Riffle_description: "Steel arms do not tremble, not even when they should.",
  df_exoskeleton_Machete: "Frame with a Machete",
  df_exoskeleton_Machete_description:
    "It steps in front of the others and takes the blows. Somebody must have bolted on manners.",
  df_exoskeleton_Axe: "Frame with an Axe",
  df_exoskeleton_Axe_description: "A lumberjack's contract with the army, misread by both sides.",
  df_vakrin: "Vakrin Brennick",
  df_vakrin_description:
    "Commander of the occupiers. He never raises his voice, since he has always had a gun for that.",
  df_vakrin2: "Vakrin the Cornered",
  df_vakrin2_description:
    "The uniform still fits, the manners are gone. This is the man who burnt the village.",
  df_marit: "Marit Ostrand",
  df_marit_description:
    "Vakrin's best pupil. She holds the flame steady and has not been told what it is for.",
  df_grausel: "Torvek Grausel",
  df_grausel_description:
    "An engineer who lost both arms at work and replaced them with better arguments. He always leaves by the roof.",
  df_grausel_machineGun: "Grausel's Machine Gun",
  df_grausel_plasmaGun: "Grausel's Plasma Gun",

  // Aliens
  alien_robotSpider_range1hRilk: "Arena Spider",
  alien_robotSpider_range1hRilk_description:
    "Opens every show in the arena. The audience knows how it ends.",
  alien_robotSpider_range1h: "Spider Gunman",
  alien_robotSpider_range1h_description: "Six legs to run, one arm to shoot, no brain to argue.",
  alien_robotSpider_range1hPlasma: "Plasma Spider",
  alien_robotSpider_range1hPlasma_description: "Spits its grenades hot, as a good kitchen should.",
  alien_robotSpider_range1hLaser: "Laser Spider",
  alien_robotSpider_range1hLaser_description:
    "First the little red dot. Then the rest of the bill.",
  alien_robotSpider_range1hTesla: "Spark Spider",
  alien_robotSpider_range1hTesla_description:
    "It weaves its net out of lightning and checks it every four seconds.",
  alien_robotSpider_range2hLaser: "Laser Tarantula",
  alien_robotSpider_range2hLaser_description:
    "The long barrel makes it tip over when it is excited.",
  alien_robotSpider_range2hRifle: "Spider Rifleman",
  alien_robotSpider_range2hRifle_description:
    "Hangs from the ceiling and shoots upside down, out of habit.",
  alien_robotSpider_range2hPlasma: "Plasma Tarantula",
  alien_robotSpider_range2hPlasma_description:
    "Its last owner wanted it as a heater. He was warm for a moment.",
  alien_robotSpider_range2hTesla: "Spark Tarantula",
  alien_robotSpider_range2hTesla_description:
    "Hair that stands on end is the first sign. There is no second.",
  alien_robotSpider_melee1h: "Spider Surgeon",
  alien_robotSpider_melee1h_description:
    "A medical model with the wrong programme. Opens patients and forgets to close them.",
  alien_robotSpiderInfected_range1h: "Crystal Spider",
  alien_robotSpiderInfected_range1h_description:
    "The crystal found six legs and no owner. It moved in at once.",
  alien_robotSpiderInfected_range1hPlasma: "Crystal Plasma Spider",
  alien_robotSpiderInfected_range1hPlasma_description:
    "Melts its own nest every night and grows a bigger one by morning.",
  alien_robotSpiderInfected_range1hLaser: "Crystal Laser Spider",
  alien_robotSpiderInfected_range1hLaser_description:
    "The beam breaks in its facets and comes out in three colours. All of them hurt.",
  alien_robotSpiderInfected_range1hTesla: "Crystal Spark Spider",
  alien_robotSpiderInfected_range1hTesla_description:
    "It ticks, it glows, and it has started to dream.",
  alien_robotSpiderInfected_range2hLaser: "Crystal Laser Tarantula",
  alien_robotSpiderInfected_range2hLaser_description:
    "A lighthouse on legs. Ships are advised to stay away.",
  alien_robotSpiderInfected_range2hRifle: "Crystal Spider Rifleman",
  alien_robotSpiderInfected_range2hRifle_description:
    "Its maker's mark has grown over. So has its maker.",
  alien_robotSpiderInfected_range2hPlasma: "Crystal Plasma Tarantula",
  alien_robotSpiderInfected_range2hPlasma_description:
    "Too hot to touch, too pretty to leave alone. Leave it alone.",
  alien_robotSpiderInfected_range2hTesla: "Crystal Spark Tarantula",
  alien_robotSpiderInfected_range2hTesla_description:
    "The storm in its belly has found a way to grow.",
  alien_robotSpiderInfected_melee1h: "Crystal Surgeon",
  alien_robotSpiderInfected_melee1h_description: "Now it does close its patients. With crystal.",
  alien_robotHeavy_meleeUnarmed: "Loader Robot",
  alien_robotHeavy_meleeUnarmed_description:
    "It stacked containers for two hundred years. You are a container.",
  alien_robotHeavy_melee1h: "Wrecker Robot",
  alien_robotHeavy_melee1h_description:
    "Takes old ships apart. To a machine everyone over thirty is an old ship.",
  alien_robotHeavy_range2hPlasma: "Plasma Guardian",
  alien_robotHeavy_range2hPlasma_description:
    "Runs hot, shoots fast and slowly cooks itself. Nobody had the heart to tell it.",
  alien_robotHeavy_range2hLazer: "Laser Guardian",
  alien_robotHeavy_range2hLazer_description:
    "Guards a door. The door was melted years ago, by whom we do not say.",
  alien_robotHeavy_range2hMachinegun: "Gatling Guardian",
  alien_robotHeavy_range2hMachinegun_description: "Asks for the password and counts to one.",
  alien_robotHeavy_range2hTesla: "Storm Guardian",
  alien_robotHeavy_range2hTesla_description:
    "Eleven fuses, ten of them blown. The eleventh is proud.",
  alien_robotHeavyInfected_meleeUnarmed: "Crystal Loader",
  alien_robotHeavyInfected_meleeUnarmed_description:
    "Still stacks things. Mostly on top of people.",
  alien_robotHeavyInfected_melee1h: "Crystal Wrecker",
  alien_robotHeavyInfected_melee1h_description:
    "It takes things apart and lets something else put them together.",
  alien_robotHeavyInfected_range2hPlasma: "Crystal Plasma Guardian",
  alien_robotHeavyInfected_range2hPlasma_description:
    "The crystal likes the warmth and keeps the engine running.",
  alien_robotHeavyInfected_range2hLazer: "Crystal Laser Guardian",
  alien_robotHeavyInfected_range2hLazer_description:
    "Its door has grown back. What came through it stayed.",
  alien_robotHeavyInfected_range2hMachinegun: "Crystal Gatling Guardian",
  alien_robotHeavyInfected_range2hMachinegun_description:
    "There is a new password. It is a scream.",
  alien_robotHeavyInfected_range2hTesla: "Crystal Storm Guardian",
  alien_robotHeavyInfected_range2hTesla_description:
    "The eleventh fuse is a crystal now. It will never blow.",
  alien_robotMedium_melee1hSword: "Duel Drone",
  alien_robotMedium_melee1hSword_description:
    "Programmed with the honour of an extinct people. It fights one of you to the end.",
  alien_robotMedium_melee1hClubRilk: "Arena Bouncer",
  alien_robotMedium_melee1hClubRilk_description:
    "Keeps order in the stands. Rilk sends it flowers every year.",
  alien_robotMedium_melee1hClub: "Riot Drone",
  alien_robotMedium_melee1hClub_description:
    "Locks on to one troublemaker and forgets the rest of the riot.",
  alien_robotMedium_range2hLazer: "Laser Drone",
  alien_robotMedium_range2hLazer_description:
    "It writes your serial number on your forehead, from forty metres.",
  alien_robotMedium_range2hRifle: "Patrol Drone",
  alien_robotMedium_range2hRifle_description:
    "Patrols a corridor that has led nowhere since the war. Finally, a visitor.",
  alien_robotMedium_range2hTesla: "Spark Drone",
  alien_robotMedium_range2hTesla_description:
    "Chooses one victim and sees it through. Its evaluations are excellent.",
  alien_robotMedium_range2hPlasma: "Plasma Drone",
  alien_robotMedium_range2hPlasma_description:
    "Politely announces each shot in a language that nobody speaks any more.",
  alien_robotMediumInfected_melee1hSword: "Crystal Duel Drone",
  alien_robotMediumInfected_melee1hSword_description:
    "Honour was the first thing that the crystal deleted.",
  alien_robotMediumInfected_melee1hClub: "Crystal Riot Drone",
  alien_robotMediumInfected_melee1hClub_description: "It used to stop riots. Now it is one.",
  alien_robotMediumInfected_range2hLazer: "Crystal Laser Drone",
  alien_robotMediumInfected_range2hLazer_description:
    "The number that it writes on foreheads has started to count down.",
  alien_robotMediumInfected_range2hRifle: "Crystal Patrol Drone",
  alien_robotMediumInfected_range2hRifle_description:
    "The corridor leads somewhere again. Do not follow it.",
  alien_robotMediumInfected_range2hTesla: "Crystal Spark Drone",
  alien_robotMediumInfected_range2hTesla_description:
    "Its lamp used to be violet. It still is, but now it looks back.",
  alien_robotMediumInfected_range2hPlasma: "Crystal Plasma Drone",
  alien_robotMediumInfected_range2hPlasma_description:
    "The announcements have stopped. The shots have not.",
  alien_fly_meleeUnarmed: "Hive Brawler",
  alien_fly_meleeUnarmed_description:
    "Beat it half dead and it spins a cocoon. Be quick, or it wakes up rested.",
  alien_fly_range2hPlasma: "Hive Scorcher",
  alien_fly_range2hPlasma_description:
    "Lays its eggs in warm places. Its plasma gun makes warm places.",
  alien_fly_range2hRifle: "Hive Rifleman",
  alien_fly_range2hRifle_description:
    "Sees you four thousand times at once and shoots at the one in the middle.",
  alien_fly_range2hLazer: "Hive Lamplighter",
  alien_fly_range2hLazer_description: "Drawn to light, so it brought its own.",
  alien_fly_range2hTesla: "Hive Buzzer",
  alien_fly_range2hTesla_description: "The buzzing is the wings. The other buzzing is worse.",
  alien_flyInfected_meleeUnarmed: "Crystal Hive Brawler",
  alien_flyInfected_meleeUnarmed_description:
    "Its cocoon is made of glass now. You can watch it get better.",
  alien_flyInfected_range2hPlasma: "Crystal Hive Scorcher",
  alien_flyInfected_range2hPlasma_description: "It caught a fever and enjoys it. It shares.",
  alien_flyInfected_range2hRifle: "Crystal Hive Rifleman",
  alien_flyInfected_range2hRifle_description:
    "Every facet of its eyes shows somebody else who is about to lose.",
  alien_flyInfected_range2hLazer: "Crystal Hive Lamplighter",
  alien_flyInfected_range2hLazer_description:
    "It no longer flies to the light. The light flies it.",
  alien_flyInfected_range2hTesla: "Crystal Hive Buzzer",
  alien_flyInfected_range2hTesla_description: "It hums in perfect fifths. Music lovers die happy.",
  alien_hamat_range1hLazer: "Hamat Laser Guard",
  alien_hamat_range1hLazer_description:
    "A toad in armour who lends his shield to everybody and his money to nobody.",
  alien_hamat_range1hPlasma: "Hamat Plasma Guard",
  alien_hamat_range1hPlasma_description:
    "Swallowed a reactor as a tadpole. The hiccups cover the whole squad.",
  alien_hamat_range1hRifle: "Hamat Guard",
  alien_hamat_range1hRifle_description: "Hired by the hour. His shield goes off at five.",
  alien_hamat_range1hTesla: "Hamat Storm Guard",
  alien_hamat_range1hTesla_description: "Wet skin and high voltage. The hamat call it character.",
  alien_hamat_range2hLazer: "Hamat Laser Hunter",
  alien_hamat_range2hLazer_description:
    "Catches flies with his tongue and you with everything else.",
  alien_hamat_range2hPlasma: "Hamat Plasma Hunter",
  alien_hamat_range2hPlasma_description: "He prefers his prey well done, bullets included.",
  alien_hamat_range2hRifle: "Hamat Hunter",
  alien_hamat_range2hRifle_description:
    "Sells trophies in nine systems. There is a gap on the shelf, about your size.",
  alien_hamat_range2hTesla: "Hamat Storm Hunter",
  alien_hamat_range2hTesla_description:
    "Fishes in ponds with a cable. You are standing in the pond.",
  alien_hamatInfected_range1hLazer: "Crystal Hamat Laser Guard",
  alien_hamatInfected_range1hLazer_description:
    "He has stopped asking for money. That frightens the other hamat most.",
  alien_hamatInfected_range1hPlasma: "Crystal Hamat Plasma Guard",
  alien_hamatInfected_range1hPlasma_description:
    "The hiccups have turned into a heartbeat. It is not his.",
  alien_hamatInfected_range1hRifle: "Crystal Hamat Guard",
  alien_hamatInfected_range1hRifle_description: "Works day and night now, without a contract.",
  alien_hamatInfected_range1hTesla: "Crystal Hamat Storm Guard",
  alien_hamatInfected_range1hTesla_description: "Warts that glitter, sparks that bite.",
  alien_hamatInfected_range2hLazer: "Crystal Hamat Laser Hunter",
  alien_hamatInfected_range2hLazer_description:
    "He was hunting the crystal for a collector. The collector has him now.",
  alien_hamatInfected_range2hPlasma: "Crystal Hamat Plasma Hunter",
  alien_hamatInfected_range2hPlasma_description:
    "He no longer eats what he shoots. He no longer eats.",
  alien_hamatInfected_range2hRifle: "Crystal Hamat Hunter",
  alien_hamatInfected_range2hRifle_description: "His shelf of trophies grew a trophy of its own.",
  alien_hamatInfected_range2hTesla: "Crystal Hamat Storm Hunter",
  alien_hamatInfected_range2hTesla_description:
    "The pond froze to crystal, and he climbed out of it.",
  alien_veylan_meleeUnarmed: "Veylan Monk",
  alien_veylan_meleeUnarmed_description:
    "He touches your forehead with one finger, and you forget how to stand.",
  alien_veylan_range2hLazer: "Veylan Judge",
  alien_veylan_range2hLazer_description:
    "He weighs every blow that you give him and returns the sum to all of you.",
  alien_veylan_range2hPlasma: "Veylan Astronomer",
  alien_veylan_range2hPlasma_description:
    "Has looked at cold stars for so long that he shows them to people, by force.",
  alien_veylan_range2hRifle: "Veylan Archivist",
  alien_veylan_range2hRifle_description:
    "Keeps a record of your blows and reads it out at the end, loudly.",
  alien_veylan_range2hTesla: "Veylan Sage",
  alien_veylan_range2hTesla_description:
    "He can stop a thought halfway. The rest of you stops with it.",
  alien_veylanInfected_meleeUnarmed: "Crystal Veylan Monk",
  alien_veylanInfected_meleeUnarmed_description:
    "He has reached enlightenment. It grows out of his back.",
  alien_veylanInfected_range2hLazer: "Crystal Veylan Judge",
  alien_veylanInfected_range2hLazer_description: "All verdicts are the same now, and very short.",
  alien_veylanInfected_range2hPlasma: "Crystal Veylan Astronomer",
  alien_veylanInfected_range2hPlasma_description: "One of the stars looked back, and he let it in.",
  alien_veylanInfected_range2hRifle: "Crystal Veylan Archivist",
  alien_veylanInfected_range2hRifle_description:
    "The archive is writing itself. He just turns the pages.",
  alien_veylanInfected_range2hTesla: "Crystal Veylan Sage",
  alien_veylanInfected_range2hTesla_description: "A thousand years of wisdom, cut and polished.",
  alien_quorVesh: "Quor Vesh",
  alien_quorVesh_description:
    "He printed this room, the guards and the gun that points at you. He says that there is a reason.",
  alien_robotTurret: "Printed Turret",
  alien_robotEnergyCell: "Energy Cell",

  // Book world
  cx_deepOne_meleeUnarmed: "Deep One Wrestler",
  cx_deepOne_meleeUnarmed_description: "Slippery, hungry and faster after every bite.",
  cx_deepOne_melee1h: "Deep One Warrior",
  cx_deepOne_melee1h_description:
    "Born at the bottom of page forty. Every wound he deals closes one of his own.",
  cx_deepOne_range1h: "Deep One Harpooner",
  cx_deepOne_range1h_description:
    "He shoots, he drinks, he feels better. The doctor advised against the second part.",
  cx_drowned_melee1hAxe: "Drowned Boatswain",
  cx_drowned_melee1hAxe_description:
    "Went down with his ship and came up with his axe. His blow washes away every charm.",
  cx_drowned_melee1hAnchor: "Drowned Helmsman",
  cx_drowned_melee1hAnchor_description: "The anchor pulled him under. They have made up since.",
  cx_drowned_mage: "Drowned Chaplain",
  cx_drowned_mage_description: "Blesses you with sea water. Your luck turns green.",
  cx_crab_melee1h: "Margin Crab",
  cx_crab_melee1h_description:
    "Walks sideways through the story and snips out the words that it likes.",
  cx_crab_range1h: "Ink Crab",
  cx_crab_range1h_description: "Squirts ink in your eyes. In a book that is a serious matter.",
  cx_giant_melee1hClaw: "Giant of the Deep",
  cx_giant_melee1hClaw_description: "The author needed something large for the end of the chapter.",
  cx_giant_range1h: "Giant Cannoneer",
  cx_giant_range1h_description: "He stole the gun from a frigate. The frigate was still attached.",
  cx_mosquito_melee1h: "Bookmosquito",
  cx_mosquito_melee1h_description:
    "A typing error that learned to fly. It was meant to be a musketeer.",
  cx_mosquito_range1h: "Spitting Bookmosquito",
  cx_mosquito_range1h_description: "It sucks the ink out of letters and spits it into faces.",
  cx_worm_range1h: "Bookworm",
  cx_worm_range1h_description: "Eats libraries. You may have imagined it smaller.",
  cx_worm_rangeHeavy: "Encyclopedia Worm",
  cx_worm_rangeHeavy_description: "Twenty-four volumes long and still hungry after the index.",
  cx_foremother: "The Foremother",
  cx_foremother_description:
    "The first sentence of the book. Everything after it is her child, and she does not like how they turned out.",
  cx_foremothersEyes: "Eyes of the Foremother",
  cx_tentacle_l: "Left Tentacle",
  cx_tentacle_r: "Right Tentacle",
  cx_galdemar: "Baron Galdemar",
  cx_galdemar_description:
    "The villain of chapter seven, with a rapier and a speech. He keeps glancing at the tower behind him.",

  // Plague soldiers
  plagSolider_small_melee1h: "Raven with a Sabre",
  plagSolider_small_melee1h_description:
    "First week in the mask. Cannot see his own feet, let alone yours.",
  plagSolider_small_range1h: "Raven the Rookie",
  plagSolider_small_range1h_description: "Points at you and shouts. The others do the rest.",
  plagSolider_small_range2h: "Raven Sniper",
  plagSolider_small_range2h_description:
    "Rests the rifle on his beak. The regulations forbid it, and he hits anyway.",
  plagSolider_small_melee1hShoker: "Raven with a Stun Club",
  plagSolider_small_melee1hShoker_description:
    "He was told that the club calms people down. It does.",
  plagSolider_medium_range2h: "Guardsman",
  plagSolider_medium_range2h_description:
    "Shoots at hands first. After that your blows are not what they were.",
  plagSolider_medium_range2hGrenade: "Guard Grenadier",
  plagSolider_medium_range2hGrenade_description:
    "The capsule says: cure. The small print says: for good.",
  plagSolider_medium_melee1h: "Guard Duellist",
  plagSolider_medium_melee1h_description:
    "Salutes, steps forward and demands that everybody fight him.",
  plagSolider_medium_range2hShotgun: "Guard Gamekeeper",
  plagSolider_medium_range2hShotgun_description:
    "He kept the city's pigeons in check. Then the pigeons ran out.",
  plagSolider_medium_range1h: "Guard Sergeant",
  plagSolider_medium_range1h_description:
    'Shouts "Close ranks!", and the bullets seem to listen as well.',
  plagSolider_heavy_range2hGrenade: "Heavy Grenadier",
  plagSolider_heavy_range2hGrenade_description:
    "He carries the pharmacy on his back and throws it shelf by shelf.",
  plagSolider_heavy_melee1h: "Heavy Swordsman",
  plagSolider_heavy_melee1h_description:
    "The armour was made for a statue. The statue had to take it off.",
  plagSolider_heavy_range2hShotgun: "Heavy Shotgunner",
  plagSolider_heavy_range2hShotgun_description: "He knocks with buckshot. Doors, walls, guests.",
  plagSolider_heavy_rangeHeavy: "Heavy Machine Gunner",
  plagSolider_heavy_rangeHeavy_description:
    "Under his fire you move like through porridge. Cold porridge.",
  plagSolider_heavy_meleeUnarmed: "Iron Nurse",
  plagSolider_heavy_meleeUnarmed_description:
    "Looks for the place where it hurts, finds it and squeezes.",
  plagSolider_elite_range2h: "Military Man",
  plagSolider_elite_range2h_description:
    "The general's own. Takes one shot a day and goes home early.",
  plagSolider_elite_range2hRocket: "Elite Rocketeer",
  plagSolider_elite_range2hRocket_description:
    "His rockets are filled with smoke, pepper and the national anthem.",
  plagSolider_elite_range2hShotgun: "Elite Enforcer",
  plagSolider_elite_range2hShotgun_description:
    "He enforces the curfew. It starts when he sees you.",
  plagSolider_elite_range1h: "Elite Bodyguard",
  plagSolider_elite_range1h_description:
    "Paid to stand where the bullets go. He is still alive, so ask yourself why.",
  plagSolider_eliteInfected_range2h: "Crystal Military Man",
  plagSolider_eliteInfected_range2h_description: "The mask has grown shut. Orders still get in.",
  plagSolider_eliteInfected_range2hRocket: "Crystal Rocketeer",
  plagSolider_eliteInfected_range2hRocket_description:
    "He took the cure on parade, in front of everyone. Nobody clapped for long.",
  plagSolider_eliteInfected_range2hShotgun: "Crystal Enforcer",
  plagSolider_eliteInfected_range2hShotgun_description:
    "Since the cure he needs no sleep, no pay and no reason.",
  plagSolider_eliteInfected_range1h: "Crystal Bodyguard",
  plagSolider_eliteInfected_range1h_description: "Bullets stay in him now. He collects them.",
  plagSolider_scientist_mage: "Plague Doctor",
  plagSolider_scientist_mage_description:
    "Teaches his soldiers to live on your health. The waiting list is long.",
  plagSolider_general: "General Grezkin",
  plagSolider_general_description:
    "The city obeys him, and he obeys a voice in a bottle. He has not taken off the mask for nine years.",
  plagSolider_generalInfected: "Infected General",
  plagSolider_generalInfected_description:
    "He drank the cure to the last drop. Somewhere in there is a man who owes Veltran a bottle.",
  animal_dog_plagSolider: "Plague Hound",
  animal_dog_plagSolider_description:
    "Good nose, bad breath. Its bite goes on poisoning after it has let go.",

  // Chosen
  chosen_ranged2hTesla: "Chosen Thunderer",
  chosen_ranged2hTesla_description:
    "He gave up his shadow for the light. His lightning leaves you slow and heavy.",
  chosen_ranged2hPlasma: "Chosen Lightbearer",
  chosen_ranged2hPlasma_description:
    "He brings you the light in person, and it goes on burning for a long while.",
  chosen_rangedHeavyMachinegun: "Chosen Preacher",
  chosen_rangedHeavyMachinegun_description:
    "His sermon has nine hundred words a minute, and every one of you gets some.",
  chosen_rangedHeavy: "Chosen Bellringer",
  chosen_rangedHeavy_description: "One shot, and all you hear for a while is bells.",
  chosen_melee1h: "Chosen Paladin",
  chosen_melee1h_description: "He shields his brothers. Behind the visor there is only light.",

  // Dark sides of heroes; no card introduces them
  darkHero_rilk: "Dark Rilk",
  darkHero_solvane: "Dark Solvane",
  darkHero_brannoc: "Dark Brannoc",
  darkHero_wenna: "Dark Wenna",
  darkHero_cindra: "Dark Cindra",
  darkHero_korvald: "Dark Korvald",
  darkHero_hallek: "Dark Hallek",
  darkHero_veltran: "Dark Veltran",
  darkHero_tamsel: "Dark Tamsel",

  // The dark god's minions
  minion_small_meleeUnarmed: "Ash Gremlin",
  minion_small_meleeUnarmed_description:
    "Falls out of portals head first. That is also how it fights.",
  minion_small_meleeUnarmed_blue: "Frost Gremlin",
  minion_small_meleeUnarmed_blue_description: "Cold hands, hard head, no questions.",
  minion_small_magic: "Gloom Whisperer",
  minion_small_magic_description:
    "It knows what you were afraid of at the age of five and says it to all of you at once.",
  minion_small_magic_red: "Ember Whisperer",
  minion_small_magic_red_description: "It whispers hot air, straight from the oven.",
  minion_small_ranged1h: "Gloom Spitter",
  minion_small_ranged1h_description:
    "Its shots hardly hurt. It is the next eighteen seconds that do.",
  minion_small_ranged1h_purple: "Venom Spitter",
  minion_small_ranged1h_purple_description: "It practised on flowers. There are no flowers left.",
  minion_medium_meleeUnarmed: "Shadow Ripper",
  minion_medium_meleeUnarmed_description:
    "Its claws let the anger out of you together with the blood.",
  minion_medium_meleeUnarmed_red: "Blood Ripper",
  minion_medium_meleeUnarmed_red_description: "Red is not its colour. It just never washes.",
  minion_medium_meleeUnarmed_green: "Swamp Ripper",
  minion_medium_meleeUnarmed_green_description:
    "It waited in the mud for a hundred years and is in no mood for small talk.",
  minion_medium_melee1h: "Shadow Fencer",
  minion_medium_melee1h_description: "Calls you over and is gone before the blow arrives.",
  minion_medium_melee1h_red: "Blood Fencer",
  minion_medium_melee1h_red_description: "It loves to dance. Tonight you are the floor.",
  minion_medium_melee1h_green: "Swamp Fencer",
  minion_medium_melee1h_green_description: "Hitting it is like hitting fog. The fog hits back.",
  minion_medium_ranged1h: "Shadow Marksman",
  minion_medium_ranged1h_description:
    "Paints a burning mark on one hero. Its friends can all count to one.",
  minion_medium_ranged1h_red: "Blood Marksman",
  minion_medium_ranged1h_red_description: "It follows the warmth. You should have stayed colder.",
  minion_medium_ranged1h_green: "Swamp Marksman",
  minion_medium_ranged1h_green_description: "Shoots with swamp gas and a spark. The smell is free.",
  minion_heavy_magic: "Night Jailer",
  minion_heavy_magic_description: "Chains the whole team together, so that nobody suffers alone.",
  minion_heavy_magic_blue: "Frost Jailer",
  minion_heavy_magic_blue_description:
    "Its chains are so cold that they stick to the tongue. Please do not try.",
  minion_heavy_magic_red: "Blood Jailer",
  minion_heavy_magic_red_description: "It lost the keys long ago and never missed them.",
  minion_heavy_ranged1h: "Night Cannon",
  minion_heavy_ranged1h_description: "There is a hole in the dark, and it is pointing at you.",
  minion_heavy_ranged1h_blue: "Frost Cannon",
  minion_heavy_ranged1h_blue_description: "Snowballs, as imagined by somebody who hates children.",
  minion_heavy_ranged1h_red: "Blood Cannon",
  minion_heavy_ranged1h_red_description: "It fires whatever it had for breakfast.",
  minion_heavy_melee1h: "Night Colossus",
  minion_heavy_melee1h_description:
    "Strikes the ground, and every old wound in the team remembers itself.",
  minion_heavy_melee1h_blue: "Frost Colossus",
  minion_heavy_melee1h_blue_description: "A glacier with a grudge. For a glacier it is in a hurry.",
  minion_heavy_melee1h_red: "Blood Colossus",
  minion_heavy_melee1h_red_description: "The dark god makes few speeches. This is one of them.",
};

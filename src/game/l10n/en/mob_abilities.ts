// The enemies' abilities in English: the name that flashes in a fight, and the text of the enemy card.
// Words in capitals in a description are numbers that the game fills in from the ability's record.

export const mobAbilities = {
  // Demons
  abl_daemon_bossFibbet: "Everybody on That One!",
  abl_daemon_bossFibbet_description:
    "He points with his staff, and the whole court obeys.\n\nFor EFF1_TIME s his side attacks only the hero he picked.",
  abl_daemon_small_spear: "Below the Belt",
  abl_daemon_small_spear_description:
    "He aims for the heart and gets as far as the belt.\n\nDeals DAMAGE damage to one hero.",
  abl_daemon_small_range2h: "Taking Aim",
  abl_daemon_small_range2hShoot: "Long Shot",
  abl_daemon_small_range2hShoot_description:
    "One eye shut, tongue out, tail perfectly still.\n\nAims for a while, then deals DAMAGE damage to one hero.",
  abl_daemon_medium_melee1h: "Thick Skin",
  abl_daemon_medium_melee1h_description:
    "He has heard every insult there is, and it shows.\n\nTakes EFF1_VALUE% less damage for EFF1_TIME s.",
  abl_daemon_medium_range2h: "Collective Punishment",
  abl_daemon_medium_range2h_description:
    "Looking for the guilty one takes too long.\n\nDeals DAMAGE damage to every hero.",
  abl_daemon_heavy_melee1h: "Out of Breath",
  abl_daemon_heavy_melee1h_description:
    "Try to cast a spell with a hoof in your stomach.\n\nDeals DAMAGE damage to one hero.\nFor EFF1_TIME s the hero's abilities deal EFF1_VALUE less damage.",
  abl_daemon_heavy_rangeHeavy: "Gate Gun",
  abl_daemon_heavy_rangeHeavy_description:
    "It was built to stop armies. A hero will do.\n\nDeals DAMAGE damage to one hero.",
  abl_daemon_heavyInfected_rangeHeavy: "Crystal Gate Gun",
  abl_daemon_heavyInfected_rangeHeavy_description:
    "The same gun, only now it wants to fire.\n\nDeals DAMAGE damage to one hero, and does so often.",
  abl_daemon_mageFire: "Boiler Room",
  abl_daemon_mageFire_description:
    "He opens a small iron door that was not there before.\n\nBurns EFF1_VALUE% of one hero's full health over EFF1_TIME s.",
  abl_daemon_changeForm: "Forced Baptism",
  abl_daemon_changeForm_description:
    "A drop of crystal on the forehead, a short scream, a new believer.\n\nTurns a demon into its stronger, infected form.",

  // Serpent race
  abl_poloz_scorp_light_rangeMashingun: "Wrist Shots",
  abl_poloz_scorp_light_rangeMashingun_description:
    "A clever burst goes for the hand that holds the sword.\n\nDeals DAMAGE damage to one hero, whose attack falls by EFF1_VALUE% for EFF1_TIME s.",
  abl_poloz_scorp_light_melee: "Rusty Sting",
  abl_poloz_scorp_light_melee_description:
    "The rust is standard equipment.\n\nDeals DAMAGE damage to one hero, who bleeds for EFF1_VALUE more over EFF1_TIME s.",
  abl_poloz_scorp_light_rangeTesla: "Hiccup",
  abl_poloz_scorp_light_rangeTesla_description:
    "A spark on the tongue, and every magic word comes out wrong.\n\nDeals DAMAGE damage to one hero and blocks the hero's ability for EFF1_TIME s.",
  abl_poloz_scorp_medium_melee1h: "Anatomy Lesson",
  abl_poloz_scorp_medium_melee1h_description:
    "He learns something new about you with every cut.\n\nDeals DAMAGE damage to one hero and raises his own critical chance by EFF1_VALUE% for good.",
  abl_poloz_scorp_medium_range1h: "Hissed Order",
  abl_poloz_scorp_medium_range1h_description:
    "Nobody understands the words. Everybody understands the tail.\n\nRaises his side's attack by EFF1_VALUE% for EFF1_TIME s.",
  abl_poloz_flyer_melee1h: "Swoop",
  abl_poloz_flyer_melee1h_description:
    "You duck. It was expecting that.\n\nDeals DAMAGE damage to one hero, who bleeds for EFF1_VALUE more over EFF1_TIME s.",
  abl_poloz_flyer_range1h: "Shot from the Sun",
  abl_poloz_flyer_range1h_description:
    "He waits until you have to blink.\n\nDeals DAMAGE damage to one hero.",
  abl_poloz_borg_light_range2h: "Clean Slate",
  abl_poloz_borg_light_range2h_description:
    "A round for everything that magic has hung on you.\n\nDeals DAMAGE damage to one hero and removes most effects, the good ones too.",
  abl_poloz_borg_light_melee2h: "Full Throttle",
  abl_poloz_borg_light_melee2h_description:
    "There is a lever on his neck, marked: do not pull. He pulls it.\n\nAttacks EFF1_VALUE% faster for EFF1_TIME s.",
  abl_poloz_borg_medium_range2h: "One Each",
  abl_poloz_borg_medium_range2h_description:
    "He goes down the line as if handing out sweets.\n\nDeals DAMAGE damage to every hero, one after another.",
  abl_poloz_borg_medium_melee2h: "Heart Battery",
  abl_poloz_borg_medium_melee2h_description:
    "The blade is charged from his own chest. It is not a healthy habit.\n\nWounds himself, then deals DAMAGE damage to one hero.",
  abl_poloz_borg_heavy_melee2h: "Spare Parts",
  abl_poloz_borg_heavy_melee2h_description:
    "What falls off you may still be useful to him.\n\nDeals DAMAGE damage to one hero and repairs himself.",
  abl_poloz_borg_heavy_range2h: "Personal Greeting",
  abl_poloz_borg_heavy_range2h_description:
    "The barrel turns, nods and moves on to the next guest.\n\nDeals DAMAGE damage to every hero, one after another.",
  abl_poloz_scorpionSuicide: "Warm Embrace",
  abl_poloz_scorpionSuicide_description:
    "It ticks faster the more it likes you.\n\nBlows itself up shortly after it arrives: DAMAGE damage to one hero.",
  abl_oskelt_spawn: "Happy Event",
  abl_oskelt_spawn_description:
    "The blue jaws open, and something small and armed climbs out.\n\nBrings a new scorpion into the fight.",
  abl_oskelt_fireBreath: "Hot Air",
  abl_oskelt_fireBreath_description:
    "This head has never learned to cover its mouth.\n\nDeals DAMAGE damage to everybody but itself, friends included.",
  abl_poloz_oskelt: "Dream of the Garden",
  abl_poloz_oskelt_description:
    "Apple trees, birdsong, a hammock. Then teeth.\n\nStuns one hero for EFF1_TIME s.",

  // Duskfall
  abl_df_soldier_heal: "First-Aid Kit",
  abl_df_soldier_heal_description: "A bandage, a swig, a curse on your family.\n\nHeals himself.",
  abl_df_soldier_range2h: "Breath Held",
  abl_df_soldier_range2h_description:
    "He stops breathing. So should you.\n\nAims for EFF1_TIME s, then fires one heavy shot.",
  abl_df_soldier_range2hShoot: "Sniper Shot",
  abl_df_soldier_range2hShoot_description:
    "You will hear it a little later.\n\nDeals DAMAGE damage to one hero.",
  abl_df_soldier_range2hGrenade: "To Whom It May Concern",
  abl_df_soldier_range2hGrenade_description:
    "The grenade has no address, so it visits everybody.\n\nDeals DAMAGE damage to every hero.",
  abl_df_soldier_range2hShotgun: "Sieve",
  abl_df_soldier_range2hShotgun_description:
    "From close up he never has to aim. He is always close up.\n\nDeals DAMAGE damage to one hero, who bleeds for EFF1_VALUE more over EFF1_TIME s.",
  abl_df_ubermerd_range2hFlamer: "Spring Cleaning",
  abl_df_ubermerd_range2hFlamer_description:
    "He starts in one corner and works his way to you.\n\nBurns N1% of every hero's full health over EFF1_TIME s.",
  abl_df_ubermerd_range2hPoison: "Pest Control",
  abl_df_ubermerd_range2hPoison_description:
    "The label shows a rat, a skull and, in small, you.\n\nPoisons one hero for EFF1_VALUE damage over EFF1_TIME s.",
  abl_df_ubermerd_range2hPlasma: "Stain Remover",
  abl_df_ubermerd_range2hPlasma_description:
    "Removes wine, ink and heroes.\n\nDeals DAMAGE damage to one hero.",
  abl_df_juggernaut_melee1hDrill: "Tunnel Vision",
  abl_df_juggernaut_melee1hDrill_description:
    "The drill leaves a hole in the armour, and everyone else uses it.\n\nDeals DAMAGE damage to one hero, who takes EFF1_VALUE% more damage for EFF1_TIME s.",
  abl_df_juggernaut_melee1hFist: "Ten Count",
  abl_df_juggernaut_melee1hFist_description:
    "You see the fist, then stars, then the fist again.\n\nDeals DAMAGE damage to one hero and stuns the hero for EFF1_TIME s.",
  abl_df_juggernaut_range2hMashinegun: "Endless Belt",
  abl_df_juggernaut_range2hMashinegun_description:
    "The belt goes in at the back and has no visible end.\n\nDeals DAMAGE damage to one hero.",
  abl_df_juggernaut_range2hPlasma: "Open Furnace",
  abl_df_juggernaut_range2hPlasma_description:
    "It simply takes the lid off.\n\nDeals DAMAGE damage to one hero.",
  abl_df_valkyrie_range1hPistol: "Chosen to Fall",
  abl_df_valkyrie_range1hPistol_description:
    "She covers her own with her wings and looks at one of yours.\n\nHer side takes EFF1_VALUE% less damage for EFF1_TIME s and attacks a single hero.",
  abl_df_valkyrie_range1hTesla: "Double Time",
  abl_df_valkyrie_range1hTesla_description:
    "A whip of lightning over the column's heads.\n\nHer side attacks EFF1_VALUE% faster for EFF1_TIME s.",
  abl_df_valkyrie_range1hPlasma: "Battle Hymn",
  abl_df_valkyrie_range1hPlasma_description:
    "All nine verses, from the air.\n\nRaises her side's attack by EFF1_VALUE% for EFF1_TIME s.",
  abl_df_victim_melee1h: "Last Wish",
  abl_df_victim_melee1h_description:
    "He hugs you, whispers thank you and bursts.\n\nDies and deals DAMAGE damage to one hero, whose critical chance falls by EFF1_VALUE% for EFF1_TIME s.",
  abl_df_scientist_range1h: "Field Trial",
  abl_df_scientist_range1h_description:
    "You have been entered in the column on the left.\n\nPoisons every hero for EFF1_VALUE damage over EFF1_TIME s.",
  abl_df_turret_shield: "Closed Shutters",
  abl_df_turret_shield_description:
    "Nobody home, says the sign. The gun disagrees.\n\nPuts up a shield that absorbs EFF1_VALUE damage within EFF1_TIME s.",
  abl_df_ufodrone_debuffAbilityDmg: "Wet Blanket",
  abl_df_ufodrone_debuffAbilityDmg_description:
    "A grey beam in which miracles look a bit silly.\n\nFor EFF1_TIME s one hero's abilities deal EFF1_VALUE less damage.",
  abl_df_ufodrone_suicide: "Emergency Landing",
  abl_df_ufodrone_suicide_description:
    "It has found a place to land. You are standing on it.\n\nBlows up soon after it arrives: DAMAGE damage to one hero.",
  abl_df_exoskeleton_heavyGun: "Steady Stream",
  abl_df_exoskeleton_heavyGun_description:
    "The frame takes the recoil, you take the rest.\n\nDeals DAMAGE damage to one hero.",
  abl_df_exoskeleton_riffle: "Locked Joints",
  abl_df_exoskeleton_riffle_description:
    "Every joint clicks into place, one by one.\n\nAims for EFF1_TIME s, then fires one heavy shot.",
  abl_df_exoskeleton_riffleShoot: "Vice Shot",
  abl_df_exoskeleton_riffleShoot_description:
    "Like being shot by a workbench, only angrier.\n\nDeals DAMAGE damage to one hero.",
  abl_df_exoskeleton_tankBuff: "After Me, Please",
  abl_df_exoskeleton_tankBuff_description:
    "It steps forward with a squeak and spreads its arms.\n\nTakes EFF1_VALUE% less damage for EFF1_TIME s and draws your attacks.",
  abl_df_vakrinState1: "Roll Call",
  abl_df_vakrinState1_description:
    "He reads out your names and ticks them off with bullets.\n\nDeals DAMAGE damage to every hero, one after another.",
  abl_df_vakrinState2: "Last Roll Call",
  abl_df_vakrinState2_description:
    "He has forgotten the names, but he still has the bullets.\n\nDeals DAMAGE damage to every hero, one after another.",
  abl_df_grausel: "Stress Test",
  abl_df_grausel_description:
    "He fires both arms at once and checks what is still standing.\n\nDeals DAMAGE fire damage to every hero.",

  // Aliens
  abl_alien_robotSpider_grenade: "Laid Egg",
  abl_alien_robotSpider_grenade_description:
    "It is round, it is warm, and it hatches at once.\n\nDeals DAMAGE damage to every hero.",
  abl_alien_robotSpider_grenadeFire: "Hard-Boiled Egg",
  abl_alien_robotSpider_grenadeFire_description:
    "Kept at nine hundred degrees until served.\n\nDeals DAMAGE fire damage to every hero.",
  abl_alien_robotSpider_grenadeElectrical: "Scrambled Egg",
  abl_alien_robotSpider_grenadeElectrical_description:
    "A ball of wire that wants to be close to everyone.\n\nDeals DAMAGE electric damage to every hero.",
  abl_alien_robotSpider_bleed: "Routine Operation",
  abl_alien_robotSpider_bleed_description:
    "The stitches are not covered by your insurance.\n\nDeals DAMAGE damage to one hero, who bleeds for EFF1_VALUE more over EFF1_TIME s.",
  abl_alien_robotHeavy_damage: "Stacking",
  abl_alien_robotHeavy_damage_description:
    "Heavy things go on the bottom. You go on the bottom.\n\nDeals at least DAMAGE damage to one hero.",
  abl_alien_robotHeavy_overheat: "Overheating",
  abl_alien_robotHeavy_overheat_description:
    "All lamps turn red, and it feels wonderful.\n\nAttacks EFF1_VALUE% faster for EFF1_TIME s and loses EFF2_VALUE health while it lasts.",
  abl_alien_robotMedium_pickTarget: "Personal Matter",
  abl_alien_robotMedium_pickTarget_description:
    "It has compared your face with a list. The list is short.\n\nFrom now on it attacks only the hero it has picked.",
  abl_alien_fly_cocon: "Cocoon",
  abl_alien_fly_cocon_description:
    "Five more minutes, it buzzes, and pulls up the blanket.\n\nHides for EFF1_TIME s and comes out fully healed, unless you break the shell: it holds EFF1_VALUE% of its health.",
  abl_alien_hamat_shield: "Group Insurance",
  abl_alien_hamat_shield_description:
    "The premium is deducted from your loot.\n\nShields his whole side for EFF1_TIME s. Each shield absorbs EFF1_VALUE damage.",
  abl_alien_hamat_damage: "Clean Trophy Shot",
  abl_alien_hamat_damage_description:
    "Behind the ear, so as not to spoil the fur.\n\nDeals DAMAGE damage to one hero.",
  abl_alien_hamat_damageFire: "Barbecue",
  abl_alien_hamat_damageFire_description:
    "He brought his own sauce.\n\nDeals DAMAGE fire damage to one hero.",
  abl_alien_hamat_damageTesla: "Electric Fishing",
  abl_alien_hamat_damageTesla_description:
    "Forbidden in eight systems. This is the ninth.\n\nDeals DAMAGE electric damage to one hero.",
  abl_alien_veylan_stun: "Forgotten Word",
  abl_alien_veylan_stun_description:
    "You had it on the tip of your tongue. It was: duck.\n\nDeals DAMAGE damage to one hero and stuns the hero for EFF1_TIME s.",
  abl_alien_veylan_reflect: "Ledger of Blows",
  abl_alien_veylan_reflect_description:
    "He writes everything down and pays it back with interest.\n\nHolds back EFF1_VALUE% of the damage for EFF1_TIME s, then throws it at all heroes.",
  abl_alien_quorVesh_boss: "Peer Review",
  abl_alien_quorVesh_boss_description:
    "He would like to point out several weaknesses.\n\nDeals DAMAGE electric damage to every hero.",

  // Book world
  abl_cx_deepOne_hasteLifeSteal: "Smell of Blood",
  abl_cx_deepOne_hasteLifeSteal_description:
    "One drop in the water, and the table is laid.\n\nAttacks EFF1_VALUE% faster for EFF1_TIME s and heals by EFF2_VALUE% of the damage dealt.",
  abl_cx_drowned_melee1h: "Cold Wave",
  abl_cx_drowned_melee1h_description:
    "The sea comes in, the sea goes out, and your blessings go with it.\n\nDeals DAMAGE damage to one hero and washes off most effects.",
  abl_cx_drowned_magic: "Seaman's Curse",
  abl_cx_drowned_magic_description:
    "From now on your coin lands on its edge.\n\nDeals DAMAGE damage to one hero, whose critical chance falls by EFF1_VALUE% for EFF1_TIME s.",
  abl_cx_splitBlind: "Ink in the Eyes",
  abl_cx_splitBlind_description:
    "You are on a page without pictures.\n\nDeals DAMAGE damage to one hero, who misses EFF1_VALUE% of attacks for EFF1_TIME s.",
  abl_cx_giant: "Heavy Prose",
  abl_cx_giant_description:
    "Long, slow, and it hits you when you have stopped expecting it.\n\nDeals DAMAGE damage to one hero and stuns the hero for EFF1_TIME s.",
  abl_cx_worm: "Close Reading",
  abl_cx_worm_description:
    "It begins with the cover and eats its way in.\n\nDeals DAMAGE damage to one hero, who bleeds for EFF1_VALUE more over EFF1_TIME s.",

  // Plague soldiers
  abl_ps_small_melee1h: "Clumsy Cut",
  abl_ps_small_melee1h_description:
    "He was aiming at the other arm. This one casts the spells, though.\n\nDeals DAMAGE damage to one hero, whose abilities deal EFF1_VALUE less damage for EFF1_TIME s.",
  abl_ps_small_range1h: "Over There!",
  abl_ps_small_range1h_description:
    "He points so hard that his glove comes off.\n\nFor EFF1_TIME s his side attacks only one hero.",
  abl_ps_small_range2h: "Beak Rest",
  abl_ps_small_range2h_description:
    "Beak down, barrel up, nobody move.\n\nAims for EFF1_TIME s, then fires one heavy shot.",
  abl_ps_small_range2hShoot: "Raven's Eye",
  abl_ps_small_range2hShoot_description:
    "The first good shot of a long career.\n\nDeals DAMAGE damage to one hero.",
  abl_ps_small_melee1hShoker: "Sedative",
  abl_ps_small_melee1hShoker_description:
    "Calm down, he says, and helps you to.\n\nDeals DAMAGE damage to one hero and stuns the hero for EFF1_TIME s.",
  abl_ps_medium_range2h: "Warning Shot",
  abl_ps_medium_range2h_description:
    "Through the sleeve, with the arm in it.\n\nDeals DAMAGE damage to one hero, whose attack falls by EFF1_VALUE% for EFF1_TIME s.",
  abl_ps_Grenade: "Mass Vaccination",
  abl_ps_Grenade_description:
    "No need to queue, there is enough for all.\n\nDeals DAMAGE damage to every hero.",
  abl_ps_melee1h: "I Demand Satisfaction!",
  abl_ps_melee1h_description:
    "A glove flies, and it would be impolite to fight anyone else.\n\nFor EFF1_TIME s all heroes attack him.",
  abl_ps_shotgun: "Buckshot",
  abl_ps_shotgun_description:
    "It leaves more holes than you can hold shut.\n\nOne hero bleeds for EFF1_VALUE damage over EFF1_TIME s.",
  abl_ps_medium_range1h: "Close Ranks!",
  abl_ps_medium_range1h_description:
    "Shoulder to shoulder, beak to neck.\n\nHis side takes EFF1_VALUE% less damage for EFF1_TIME s.",
  abl_ps_heavy_rangeHeavy: "Cold Porridge",
  abl_ps_heavy_rangeHeavy_description:
    "You lift a foot and put it down some time next week.\n\nDeals DAMAGE damage to one hero, who hardly attacks at all for EFF1_TIME s.",
  abl_ps_heavy_meleeUnarmed: "Does It Hurt Here?",
  abl_ps_heavy_meleeUnarmed_description:
    "Where does it hurt? The others would like to know.\n\nDeals DAMAGE damage to one hero, who takes EFF1_VALUE% more damage for EFF1_TIME s.",
  abl_ps_elite_range2h: "Shot of the Day",
  abl_ps_elite_range2h_description:
    "He folds his newspaper, fires and unfolds it again.\n\nDeals DAMAGE damage to one hero.",
  abl_ps_elite_range2hRocket: "National Holiday",
  abl_ps_elite_range2hRocket_description:
    "Smoke in three colours, and you cannot see any of them.\n\nEvery hero misses EFF1_VALUE% of attacks for EFF1_TIME s.",
  abl_ps_elite_range1h: "Paid to Stand Here",
  abl_ps_elite_range1h_description:
    "He walks into the line of fire like others into the office.\n\nFor EFF1_TIME s he draws EFF1_VALUE% of your attacks and takes EFF2_VALUE% less damage.",
  abl_ps_scientist_mage: "Blood Donors",
  abl_ps_scientist_mage_description:
    "His patients need blood. You are a perfect match.\n\nFor EFF1_TIME s his side heals by EFF1_VALUE% of the damage it deals.",
  abl_ps_general_main: "General's Orders",
  abl_ps_general_main_description:
    "He looks at the map, at you, and crosses something out.\n\nEither cripples one hero's abilities or leads his side into an attack.",
  abl_ps_general: "Demotion",
  abl_ps_general_description:
    "He tears off your stripes, and the sleeve with them.\n\nDeals DAMAGE damage to one hero, whose abilities deal EFF1_VALUE less damage for EFF1_TIME s.",
  abl_ps_general2: "Raised Hand",
  abl_ps_general2_description:
    "The whole square holds its breath.\n\nWaits for EFF1_TIME s, then orders the attack.",
  abl_ps_general2buff: "Attack!",
  abl_ps_general2buff_description:
    "The hand comes down.\n\nRaises his side's attack by EFF1_VALUE% for EFF1_TIME s.",

  // The dark god's minions
  abl_minion_small_meleeUnarmed: "Head First",
  abl_minion_small_meleeUnarmed_description:
    "Its head is empty, but it is hard.\n\nDeals DAMAGE damage to one hero and stuns the hero for EFF1_TIME s.",
  abl_minion_small_magic: "Old Fears",
  abl_minion_small_magic_description:
    "The thing under the bed sends its regards.\n\nDeals DAMAGE damage to every hero.",
  abl_minion_small_ranged1h: "Lasting Impression",
  abl_minion_small_ranged1h_description:
    "It is only a spot. The spot grows.\n\nEvery hero loses EFF1_VALUE health over EFF1_TIME s.",
  abl_minion_medium_meleeUnarmed: "Bloodletting",
  abl_minion_medium_meleeUnarmed_description:
    "An old cure for anger. The anger goes first.\n\nOne hero bleeds for EFF1_VALUE damage over EFF1_TIME s and gains no rage from being hit.",
  abl_minion_medium_melee1h: "Shadow Dance",
  abl_minion_medium_melee1h_description:
    "It waves to you from three places at once.\n\nFor EFF1_TIME s it draws EFF1_VALUE% of your attacks and dodges EFF2_VALUE% more often.",
  abl_minion_medium_ranged1h: "Burning Mark",
  abl_minion_medium_ranged1h_description:
    "A bull's-eye, and you are wearing it.\n\nDeals DAMAGE fire damage to one hero. For EFF1_TIME s everybody aims at the mark.",
  abl_minion_heavy_magic: "Common Fate",
  abl_minion_heavy_magic_description:
    "One chain for all. It calls that friendship.\n\nFor EFF1_TIME s a blow at one hero hurts the others too.",
  abl_minion_heavy_ranged1h: "Black Salvo",
  abl_minion_heavy_ranged1h_description:
    "It gets dark three times, once for each of you.\n\nDeals DAMAGE damage to every hero, one after another.",
  abl_minion_heavy_melee1h: "Old Wounds",
  abl_minion_heavy_melee1h_description:
    "The ground shakes, and every scar remembers its birthday.\n\nDeals DAMAGE damage to every hero. For EFF1_TIME s they take EFF1_VALUE% more damage.",
};

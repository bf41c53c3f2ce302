// The heroes and their abilities in English.
// Words in capitals in a description are numbers that the game fills in from the ability's record.

export const heroes = {
  hero_korvald_base: "Korvald",
  hero_korvald_base_description:
    "Edrik Korvald commanded the smallest garrison on the border: nine knights, one cook, one bridge. When the sky cracked, demons came over that bridge for three days. The cook fell last. Since then Korvald has been walking towards wherever the demons come from, with a shield, a pistol and a list. The sword broke on the second day. The pistol never asks to be sharpened.",
  hero_ombrin_base: "Ombrin",
  hero_ombrin_base_description:
    "Ombrin spent forty years on a mountain arguing with one particular thundercloud. He won. The cloud now lives in his left hand, sulks, and bites anyone who shakes it. He came down for bread and found the village turned to crystal, baker included, so he took up a new argument. He is polite to friends, short with enemies and deaf in one ear, which he calls selective weather.",
  hero_tessk_base: "Tesskh",
  hero_tessk_base_description:
    "Tesskh was the blade the demon lords sent when a letter would not do. He never asked why, and he never came back late. Then the crystal took his whole clan in one night, while he was out on an errand. Now he works for himself. He has killed two hundred for pay and means to save two hundred and one. Do not ask him how the second count is going.",
  hero_zerethan_base: "Zerethan",
  hero_zerethan_base_description:
    "Zerethan held the gates of Hell, from the inside. He taught half of its army which end of a spear is which, Tesskh among them. When the order came to burn a city that had already surrendered, he hung his rank on the gate and left through it. His sword is the gate's own bolt, ground to an edge. It needs room, and so does his temper.",
  hero_brannoc_base: "Brannoc",
  hero_brannoc_base_description:
    "Captain Brannoc led a squad of seven into a Moscow factory that hummed at night. The serpents inside needed soldiers, and they built one out of him. He woke up on the table an hour too early and took the table with him. Everything below his neck was made by the enemy, and he returns it to them daily, knuckles first. He can shield a whole team and lift a tram. He cannot feel the rain.",
  hero_nimra_base: "Nimra",
  hero_nimra_base_description:
    "The seventh of Brannoc's squad was late that night. Nimra had stopped to carry an old woman's bags, and so she was the one who stayed human. For two years she hunted serpents with a sword made from the main rail of a substation, looking for six graves. She found a captain in enemy metal instead, alive and short of answers. She has a temper, and it runs at ten thousand volts.",
  hero_orveil_base: "Orveil",
  hero_orveil_base_description:
    "The serpents wanted an engine that needs no fuel, and put the furnace into Orveil. It worked for eleven minutes. Then the engine stood up, melted the door and walked home through the snow, leaving a very long puddle. He has not slept in a bed since, nor held a letter longer than it takes to read the first line. He laughs loudly, because steam has to go somewhere.",
  hero_lurran_base: "Lurran",
  hero_lurran_base_description:
    "Lurran was the best knife in Brannoc's squad. The serpents left his body alone and rewrote his childhood. He remembers hatching. He remembers a mother with scales, who sang. He knows by now that none of it happened, and he still hums the song before a fight. He kept the cobra's hood on his armour: half of it is a trophy, the other half is homesick.",
  hero_cindra_base: "Cindra",
  hero_cindra_base_description:
    "Before the occupation Cindra taught children to swim. She can be heard across a fifty-metre pool with forty pupils in it, and no machine gun is louder than that. When Duskfall marched into the north, she was the first who did not step aside, and soon there was a queue behind her. She runs the resistance by the rules of the pool: breathe, keep moving, nobody stays in the water.",
  hero_ferrin_base: "Orrick Ferrin",
  hero_ferrin_base_description:
    "Orrick Ferrin built bridges until somebody asked him to blow one up. It took an afternoon instead of a year, and people cheered. He was engaged to Cindra once: the ring was a grenade pin, and the rest of the grenade was still in his pocket. It was a short party. He finds the world too tall for him and is lowering it, piece by piece.",
  hero_marit_base: "Marit Ostrand",
  hero_marit_base_description:
    "Duskfall found Marit in a burnt village when she was six, and gave her soup, a uniform and a flamethrower, in that order. Commander Vakrin taught her everything he knew: drill, chess, how to hold a fire at thirty paces. He never mentioned who had burnt the village. She read it in a report that she had been ordered to destroy. She still delivers fire on order. She just picks the address herself.",
  hero_wenna_base: "Wenna Ostrand",
  hero_wenna_base_description:
    "Wenna Ostrand was out with the goats on the day the village burnt. She came home to smoke, one small shoe and the prints of Duskfall boots, and has held the pass against them for fourteen winters. Up there she picked up a fur hat, the machine gun of a shot-down aeroplane and a name that turns patrols around. The shoe hangs on the gun. Its owner must be a grown woman by now.",
  hero_solvane_base: "Solvane",
  hero_solvane_base_description:
    "No fleet of the Cold Stars ever lost a battle with Solvane on the bridge. One day she asked the machines what all the wars were for, and they answered with a number. She left that night with three grenades, one pistol and the codes of eleven thousand robots, who still think of her fondly and shoot at her accurately. She has a plan for everything, hugs included.",
  hero_quor_base: "Quor Vesh",
  hero_quor_base_description:
    "Quor Vesh can print anything that he has seen once: a bridge, a regiment, a cup of tea that is nearly right. He was the machines' court scholar and took notes while they conquered. He lies well, shoots well and apologises badly. What he really collects is reasons, and he keeps the best ones to himself. Ask whose side he is on, and he will ask you how many there are.",
  hero_rilk_base: "Rilk",
  hero_rilk_base_description:
    "Rilk was the darling of the arena: ninety-one fights and ninety-one apologies, always before the first punch. The robots put money on him, and he put flowers on the losers. When they told him that the ninety-second would be against a child, he apologised to the referee, the director and the west wall. He likes to be hit first. It keeps his friends whole and settles who started it.",
  hero_pibbo_base: "Pibbo",
  hero_pibbo_base_description:
    "Nobody remembers hiring Pibbo. One morning he was simply there in the hold, eating the navigator's sandwich and correcting the course. He smuggles luck: one coin, one hair from his tail, one word in your ear, and your next shot lands where it hurts. He has been sold four times, each time by himself, and kept the money. Four fleets want his fur. He wants their fleets.",
  hero_tamsel_base: "Tamsel",
  hero_tamsel_base_description:
    "The cover said: do not read aloud. Tamsel was nineteen, bored, and minding the library while the librarian had lunch. She got to the end of the second sentence, and the sea came in through the ceiling. She has lived inside the book ever since and has learned its grammar: a comma slows a thing down, a full stop sets it on fire. She owes the library four hundred years of fines.",
  hero_dorren_base: "Dorren",
  hero_dorren_base_description:
    "For three hundred years Dorren held up the shelf with the forbidden books. He was a good bookend and spoke once a century, always the same word: hush. When the girl fell into the book he went in after her, since nobody leaves the reading room without signing out. He is reading his first novel now. He is on page nine and does not like where it is going.",
  hero_galdemar_base: "Baron Galdemar",
  hero_galdemar_base_description:
    "Baron Galdemar was written as the villain of chapter seven: moustache, long speech, fall from a tower. Being a thorough man, he read ahead, and he did not care for the tower. He also saw that his best lines went to somebody else, and for that a gentleman demands satisfaction. He has joined the only people without a script. The moustache stayed. The speeches got longer.",
  hero_elwin_base: "Elwin",
  hero_elwin_base_description:
    "In an early draft of the book there was a forest, and Elwin kept it. Then the author crossed the forest out. The trees went, the deer went, the word for green went. Elwin stayed in the margin with his antlers, his scythe and a line of ink through his chest. Whatever he points at begins to fade, letter by letter. He speaks softly, so as not to wake the blank page.",
  hero_hallek_base: "Anton Hallek",
  hero_hallek_base_description:
    "Major Anton Hallek believed in regulations, clean boots and hot tea, and the city of masks had plenty of all three. One evening he lifted the mask of a sick soldier to give him a sip, and there was nobody underneath who could drink. He resigned at once, in triplicate, through the general's window. He still carries the regulations and crosses them out one by one, with a pistol.",
  hero_kestor_base: "Kestor Maslan",
  hero_kestor_base_description:
    "A woman came to Kestor Maslan's office with an easy case: her husband, a soldier, came home every evening, and it was not him. Kestor took the case, then thirty-nine more like it, and followed all of them to the same back door of the same laboratory. He has not been paid yet. He knows the city's stairs, its waiters and its bullets, which is why they keep missing him.",
  hero_veltran_base: "Casimor Veltran",
  hero_veltran_base_description:
    "Casimor Veltran has fought two hundred duels and lost one, to a lieutenant who became his best friend and later a general. They shared a tent, a horse and a bottle every New Year's Eve. The general wears a mask now and has forgotten the bottle. Casimor forgets nothing: names, insults, the price of lace. He introduces his companions to the enemy so grandly that everybody attacks them first.",
  hero_vorrel_base: "Vorrel Steyne",
  hero_vorrel_base_description:
    "Vorrel Steyne sold his right eye to buy a radio transmitter and says he got the better deal. From a moving tram he broadcasts the three things forbidden in the city of masks: music, weather and the truth. His hair is dyed with something that the laboratory would like to have back. He fires in time with the drums. If you can hear the chorus, take cover.",

  abl_hero_basic: "Gentle Persuasion",
  abl_hero_basic_description:
    "No arguments left? Try the other hand.\n\nDeals DAMAGE damage to one enemy.",
  abl_hero_korvald_base: "Medieval Greeting",
  abl_hero_korvald_base_description:
    "One bullet, blessed by a bishop, cast by a smith and signed by nine knights.\n\nDeals DAMAGE damage to one enemy.",
  abl_hero_ombrin_base: "Private Thunderstorm",
  abl_hero_ombrin_base_description:
    "Ombrin opens his hand, and the cloud inside says what it thinks of everybody.\n\nDeals DAMAGE damage to every enemy.",
  abl_hero_tessk_base: "Last Word",
  abl_hero_tessk_base_description:
    "Tesskh cuts off sentences. The sentence is usually a spell.\n\nDeals DAMAGE damage to one enemy and keeps it from using abilities for EFF1_TIME s.",
  abl_hero_zerethan_base: "Cellar Door",
  abl_hero_zerethan_base_description:
    "A blow on the ground, and for a moment everyone can see what is below it. Below it is Hell, and the heating is on.\n\nDeals DAMAGE damage to every enemy.\nFor EFF1_TIME s they take EFF1_VALUE% more damage.",
  abl_hero_brannoc_base: "Borrowed Armour",
  abl_hero_brannoc_base_description:
    "The serpents built the generator for one soldier. Brannoc turned the dial until it broke.\n\nShields the whole team for EFF1_TIME s.\nEach shield absorbs EFF1_VALUE damage.",
  abl_hero_nimra_base: "Short Circuit",
  abl_hero_nimra_base_description:
    "The substation has been out of order for two years. Its sword works perfectly.\n\nDeals DAMAGE damage to one enemy and stuns it for EFF1_TIME s.",
  abl_hero_orveil_base: "Chain Gang",
  abl_hero_orveil_base_description:
    "Red-hot links tie the enemies together. Hurt one, and the others will hear about it.\n\nChains all enemies for EFF1_TIME s.\nWhoever is hit takes EFF1_VALUE1% of the damage, the others share up to EFF1_VALUE2% of it.\nEvery hit burns for EFF1_VALUE3 more.",
  abl_hero_lurran_base: "Snake's Lullaby",
  abl_hero_lurran_base_description:
    "He hums two bars of an old song. The third bar is the knife.\n\nDeals DAMAGE damage to one enemy, which then bleeds for EFF1_VALUE more over EFF1_TIME s and gains no rage from being hit.",
  abl_hero_cindra_base: "Swim, Don't Sink!",
  abl_hero_cindra_base_description:
    "You have not known speed until Cindra has shouted at you from the edge.\n\nOne ally attacks about one and a half times as fast for EFF1_TIME s.\nDrag: EFF1_VALUE (the lower, the faster).",
  abl_hero_ferrin_base: "Mega Grenade",
  abl_hero_ferrin_base_description:
    "An ordinary grenade, only drawn by an architect.\n\nDeals DAMAGE damage to every enemy.",
  abl_hero_marit_base: "Change of Address",
  abl_hero_marit_base_description:
    "The fire was meant for somebody else. Marit has corrected the form.\n\nSets one enemy ablaze: DAMAGE damage in all, part of it at once and the rest within EFF1_TIME s.",
  abl_hero_wenna_base: "Mountain Hail",
  abl_hero_wenna_base_description:
    "In the mountains it never hails from one side only.\n\nFires EFF1_VALUE shots across all enemies.\nEach enemy takes DAMAGE damage in all.",
  abl_hero_solvane_base: "Plan A, B and C",
  abl_hero_solvane_base_description:
    "Solvane always has a plan, a second plan and a third one that rolls. Choose a grenade; it hits every enemy.\n\nGreen: DAMAGE_1 damage, attacks EFF1_VALUE% slower for EFF1_TIME s.\nYellow: DAMAGE_2 damage, EFF2_VALUE% of attacks miss for EFF2_TIME s.\nPurple: DAMAGE_3 damage and VALUE_3 rage lost, if they have that much.",
  abl_hero_solvane_base_electric: "Plan A: Green",
  abl_hero_solvane_base_flash: "Plan B: Yellow",
  abl_hero_solvane_base_red: "Plan C: Purple",
  abl_hero_quor_base: "Footnote",
  abl_hero_quor_base_description:
    "Quor Vesh marks the relevant passage. The relevant passage is standing over there.\n\nWounds one enemy and marks it: for EFF1_TIME s your whole team attacks nobody else.",
  abl_hero_rilk_base: "Sorry in Advance",
  abl_hero_rilk_base_description:
    "He apologises to everybody at once. It is hard to say what annoys them so.\n\nFor EFF1_TIME s enemies pick Rilk for EFF1_VALUE% of their attacks.\nHis chance to dodge rises by EFF2_VALUE%.\nWhile it lasts, a second cast does nothing.",
  abl_hero_pibbo_base: "Smuggled Luck",
  abl_hero_pibbo_base_description:
    "One hair from Pibbo's tail, no questions, no receipt.\n\nRaises one ally's chance of a critical hit by about EFF1_VALUE% for EFF1_TIME s.\nWhile it lasts, a second cast on the same ally does nothing.",
  abl_hero_tamsel_base: "Full Stop",
  abl_hero_tamsel_base_description:
    "Tamsel finishes the sentence. The sentence finishes everybody in it.\n\nDeals DAMAGE damage to every enemy and sets them on fire for EFF1_VALUE more over EFF1_TIME s.",
  abl_hero_dorren_base: "Silence in Here!",
  abl_hero_dorren_base_description:
    "Three hundred years of patience end in one step forward.\n\nFor EFF1_TIME s enemies pick Dorren for EFF1_VALUE% of their attacks.\nHe takes EFF2_VALUE% less damage.",
  abl_hero_galdemar_base: "Rousing Speech",
  abl_hero_galdemar_base_description:
    "It was written for the villain. With a hero's face it works far better.\n\nRaises the whole team's ability power by about EFF1_VALUE% for EFF1_TIME s.\nWhile it lasts, a second cast does nothing.",
  abl_hero_elwin_base: "Crossed Out",
  abl_hero_elwin_base_description:
    "Elwin draws a line through a name. The owner of the name feels thin.\n\nOne enemy loses EFF1_VALUE health over EFF1_TIME s.\nWhile it lasts, a second cast on the same enemy does nothing.",
  abl_hero_hallek_base: "Court Martial",
  abl_hero_hallek_base_description:
    "Charge, verdict and sentence fit into one cartridge.\n\nDeals DAMAGE damage to one enemy.\nFor EFF1_TIME s it takes EFF1_VALUE% more damage.",
  abl_hero_kestor_base: "Back Stairs",
  abl_hero_kestor_base_description:
    "Kestor knows where the bullets will be. He suggests standing somewhere else.\n\nRaises the whole team's chance to dodge by about EFF1_VALUE% for EFF1_TIME s.\nWhile it lasts, a second cast does nothing.",
  abl_hero_veltran_base: "May I Introduce?",
  abl_hero_veltran_base_description:
    "A bow, a flourish, and the whole enemy line wants to meet your friend in person.\n\nFor EFF1_TIME s all enemies attack the ally of your choice.",
  abl_hero_vorrel_base: "Drum Solo",
  abl_hero_vorrel_base_description:
    "Six chambers, four beats to the bar, no permission from the neighbours.\n\nDeals DAMAGE damage to every enemy.\nFor EFF1_TIME s they take twice the damage.",
};

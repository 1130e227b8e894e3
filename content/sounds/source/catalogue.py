"""Which recipe each sound id uses, and where the game plays it.
id | recipe, with arguments | variations | what it is | where it plays
`name*1.2` = the same sound 1.2 times as high; `#3` = its third variation; `-` in the last column: no moment fixed yet."""
LIST = '''
anim_actionwhoosh_IN | puppet_in | 2 | a puppet rises on its stick and stands | first page of a character's explanation; first arrival on a city's map
anim_actionwhoosh_OUT | puppet_out | 3 | a puppet swings through the air | characters come and go during play
anim_positive_action | cheer | 1 | clarinet and strings: here it comes | the pilot clears the board; the porter brings cards or a star
anim_positive_action1 | pilot_yes | 1 | the pilot, "here we go!" | choice for anim_positive_action
anim_positive_action2 | porter_yes | 1 | the porter, "voila!" | choice for anim_positive_action
anim_positive_action3 | both_yes | 1 | both together, "ta-daa!" | choice for anim_positive_action
anim_negative_action | all_three | 1 | the three sisters, "oh-oh" | -
anim_negative_action1 | shelly | 1 | Shelly giggles: a triangle | choice for anim_negative_action
anim_negative_action2 | selma | 1 | Selma hoots: a circle | choice for anim_negative_action
anim_negative_action3 | sandra | 1 | Sandra, "so there!": a square | choice for anim_negative_action
ca_bankslot_booster | wallet | 1 | press stud, leather, two strings | the pocket for a saved card opens
ca_buy_booster | buy | 1 | ticket torn off, card, coin | -
ca_deal | deal | 5 | a card lands on felt | every card dealt or turned, up to 20 a second
ca_deal1 | deal#1 | 1 | the same, seven ways | choice for ca_deal
ca_deal2 | deal#2 | 1 | | choice for ca_deal
ca_deal3 | deal#3 | 1 | | choice for ca_deal
ca_deal4 | deal#4 | 1 | | choice for ca_deal
ca_deal5 | deal#5 | 1 | | choice for ca_deal
ca_deal6 | deal#6 | 1 | | choice for ca_deal
ca_deal7 | deal#7 | 1 | | choice for ca_deal
ca_oneleft | last_one | 1 | a knuckle beside the last card | -
ca_shuffle_card_sequence | shuffle_all | 1 | cards slip from the hand, pack squared at the end | from the first to the last board card dealt
ca_shuffle_deck_sequence | riffle | 1 | riffle, bridge, pack squared | -
ca_shuffle_in | shuffle_in | 1 | first slips | beginning of ca_shuffle_card_sequence
ca_shuffle_loop | shuffle_loop | 1 | ten slips, joins itself | middle of ca_shuffle_card_sequence
ca_shuffle_out | shuffle_out | 1 | pack squared | end of ca_shuffle_card_sequence
ca_tap_deck | draw | 4 | card off the pile, over, down after 0.22 s | tap on the house pile
ca_tap_yes | place | 5 | card picked up at once, down after 0.22 s | a card that fits is played; a passport is chosen for its stamp
ob_baggage_goes_feed | bag(size=1.0) | 1 | leather case slides off, buckle | one bag off the pile of luggage; one flower off the vine
ob_baggage_goes_feed1 | bag(size=1.25) | 1 | trunk | choice for ob_baggage_goes_feed
ob_baggage_goes_feed2 | bag(size=1.1) | 1 | suitcase | choice for ob_baggage_goes_feed
ob_baggage_goes_feed3 | bag(size=0.9) | 1 | travelling bag | choice for ob_baggage_goes_feed
ob_baggage_goes_feed4 | bag(size=0.78) | 1 | hat box | choice for ob_baggage_goes_feed
ob_baggage_return_feed | bag_back | 1 | handle creaks, case put back | undo returns a bag
ob_box_appear | box_down | 1 | a cardboard box is set down | a box lies on the board at the start
ob_box_open | box_open | 1 | ribbon, two flaps, three tones | a box is opened
ob_cal_page | leaf | 3 | a page turns | calendar and flap lock, at each house card
ob_card_steal | steal | 1 | snatched card, "hee-hee" | Shelly takes a house card; the board shakes
ob_clock_end | rundown | 1 | small alarm clock runs off, fuse | the bomb card has reached 0
ob_clock_explode | bang | 1 | paper bag bursts, confetti | the bomb card goes off
ob_clock_progress | tick | 1 | one tick of a wooden clock | the bomb card or the snowman counts one down
ob_clock_progress1 | tick(f=2093) | 1 | tick | choice for ob_clock_progress
ob_clock_progress2 | tick(f=1568) | 1 | tock | choice for ob_clock_progress
ob_cloudy_match | cloud_up | 1 | cotton wool drawn up on a thread | a cloud leaves its card
ob_color_go | half_open | 1 | padlock, two wooden tones | one half of a colour lock opens
ob_cycling | wheel | 1 | a number wheel turns by one | a card's rank moves on, at each house card
ob_cycling_card | wheel*1.12 | 1 | the same, smaller | -
ob_passport_match | stamp | 1 | rubber stamp | a passport on the board is stamped
ob_snow_ice_break | thaw | 1 | thin ice cracks and falls off | a frozen card is free
ob_snowball_land | splat | 1 | wet snow on a card | 1 s after the throw
ob_snowball_throw | throw | 1 | snow scooped and thrown | the snowman throws
ob_snowman_laugh | ho_ho | 1 | "ho, ho, ho, ho" on a kazoo | 0.25 s after the snowball has landed
ob_snowman_reveal | snowman | 1 | two steps in snow, a nod of the kazoo | a snowman stands on the board at the start
ob_spawn | figure_up | 1 | a paper figure springs up | Sandra puts an obstacle on a card
ob_storm_reveal | storm_near | 1 | thunder sheet, far | a storm stands on the board at the start
ob_storm_strike | storm_hit | 1 | thunder sheet, near | a storm card is played
ob_suit_completed | all_open | 1 | four shackles, chord, bell | the last suit lock of a card opens
ob_suit_fill | lock_open(tone='C5') | 1 | padlock and C | a suit lock opens
ob_suit_fill1 | lock_open(tone='D5') | 1 | padlock and D | second lock, if the bank counts
ob_suit_fill2 | lock_open(tone='E5') | 1 | padlock and E | third lock
ob_suit_fill3 | lock_open(tone='G5') | 1 | padlock and G | fourth lock
ob_throws_card | spin_in | 1 | a card spins in and lands | Selma adds a card to a column
ob_wind_clear | calm | 1 | wind machine runs down, two strings | a wind leaves its card for good
ob_wind_move | gust(f=760) | 1 | a turn of the wind machine | a wind moves to another card, every 0.25 s
ob_wind_move1 | gust(f=690) | 1 | lower | choice for ob_wind_move
ob_wind_move2 | gust(f=860) | 1 | higher | choice for ob_wind_move
pu_defuse | bolt_card | 1 | tin sheet shivers, card down | thunderbolt card comes into play
pu_flyby | plane_over | 1 | a card in the spokes flies past | the fly-by crosses the board; the colour clear
pu_flyby_activate | plane_ready | 1 | two folds, the propeller catches | fly-by card comes into play
pu_joker_in | joker | 1 | fool's bells, card, clarinet winks | joker comes into play
pu_more_time_added | wind_up | 1 | a clock is wound, bell | -
pu_thunderbolt_lighting | bolt | 3 | crack and tin sheet | each card that the thunderbolt hits
sfx_BigBen_bell | tower | 1 | tower bell in A, small | London's clock strikes
sfx_BirdsParis_Fly | pigeons#1 | 1 | a flock of paper birds takes off | free: Paris
sfx_BirdsParis_Fly1 | pigeons#2 | 1 | | choice for sfx_BirdsParis_Fly
sfx_BirdsParis_Fly2 | pigeons#3 | 1 | | choice for sfx_BirdsParis_Fly
sfx_Buoy_Nighttime | buoy | 1 | swell, and a bell that nods | free: harbours at night
sfx_CoinsUp | coins | 2 | seven brass coins hop upwards | coins fly to the purse, for 0.7 s
sfx_DailyReward_SpinPick | wheel_stop | 1 | last peg, chord | the prize wheel stands still
sfx_DailySpin | sum_line(a='D5',b='A5',low='A3') | 1 | a line of the bill: D, A | winnings of the wheel, second line
sfx_FerryBoat | ferry | 1 | two pipes say goodbye, paddles | a ferry crosses the map
sfx_FriendBonus | sum_line(a='E5',b='C6',low='G3') | 1 | a line of the bill: E, C | winnings, third line; the total follows with a chord of C
sfx_GiftBox_Open | gift | 1 | bow, lid, a box that sings | a gift box is opened
sfx_IceImpact | chip#1 | 1 | ice chips | -
sfx_IceImpact1 | chip#2 | 1 | | choice for sfx_IceImpact
sfx_IceImpact2 | chip#3 | 1 | | choice for sfx_IceImpact
sfx_IceImpact3 | chip#4 | 1 | | choice for sfx_IceImpact
sfx_IceImpact4 | chip#5 | 1 | | choice for sfx_IceImpact
sfx_McawBird | macaw(n=2)#1 | 1 | a macaw: resined string, paper cup | free: warm cities
sfx_McawBird1 | macaw(n=1)#2 | 1 | one call | choice for sfx_McawBird
sfx_McawBird2 | macaw(n=2)#3 | 1 | two | choice for sfx_McawBird
sfx_McawBird3 | macaw(n=3)#4 | 1 | three | choice for sfx_McawBird
sfx_McawBird4 | macaw(n=1)#5 | 1 | one | choice for sfx_McawBird
sfx_McawBird5 | macaw(n=2)#6 | 1 | two | choice for sfx_McawBird
sfx_ReturnBonus | sum_line(a='C5',b='G5',low='C4') | 1 | a line of the bill: C, G | winnings of the wheel, first line
sfx_SailBoat | sail | 1 | canvas, rope, water | a sailing boat crosses the map
sfx_Sandblow | sandblow#1 | 1 | sand passes | free: desert at night; made to move across the screen
sfx_Sandblow1 | sandblow#2 | 1 | | choice for sfx_Sandblow
sfx_Sandblow2 | sandblow#3 | 1 | | choice for sfx_Sandblow
sfx_Seagull | gull(n=3)#1 | 1 | a gull: wet cork on a bottle | free: harbours
sfx_Seagull1 | gull(n=1)#2 | 1 | one call | choice for sfx_Seagull
sfx_Seagull2 | gull(n=2)#3 | 1 | two | choice for sfx_Seagull
sfx_Seagull3 | gull(n=4)#4 | 1 | four | choice for sfx_Seagull
sfx_StarDown_1 | star_drop(tone='C5') | 1 | wooden star falls into its hole, one bounce | result of a won level, each star
sfx_StarDown_2 | star_drop(tone='E5') | 1 | the same on E | second star, if the bank counts
sfx_StarDown_3 | star_drop(tone='G5') | 1 | the same on G | third star
sfx_WheelSpin | peg | 3 | pointer slips off a peg | prize wheel, each eighth of a turn
sfx_WheelSpinLoop | wheel_loop | 1 | twelve pegs, joins itself after 1 s | -
ui_bigger_reward | present | 1 | full chord, three bells upwards | souvenir won; quest completed; reward collected
ui_bonuscards_clear | fan | 1 | a fan of cards opens, two tones | extra cards come to the house pile
ui_booster_activate | booster | 1 | figure springs up, three tones | each booster at the start of a level, every 2 s
ui_challenge_ending_alarm | alarm | 1 | wood blocks hurry | -
ui_city_unlocked | new_city | 1 | lock falls, scene unfolds, journey theme | the next city opens on the selector
ui_clic | press | 3 | thick card pressed | every button, level and city
ui_Cloud_In | curtain_in | 1 | card clouds slide in and meet | the scene closes
ui_Cloud_Out | curtain_out | 1 | they part | the next scene opens
ui_collect_token | token | 1 | wooden token flipped, two tones | a quest's token is found in a card
ui_combo_incre1 | climb(tone='C5') | 1 | string and wood, C | first card in a row, sixth, eleventh...
ui_combo_incre2 | climb(tone='D5') | 1 | D | second
ui_combo_incre3 | climb(tone='E5') | 1 | E | third
ui_combo_incre4 | climb(tone='G5') | 1 | G | fourth
ui_combo_incre5 | climb(tone='A5',top=1) | 1 | A, octave and C above | fifth: a row of five is full
ui_daily_reward | prize_card | 1 | card turned, four tones | a card of the daily reward is picked
ui_dialoguetext_appear | bubble_in | 1 | paper bubble unfolds | a character speaks
ui_dialoguetext_disappear | bubble_out | 1 | folds away | it has spoken
ui_Earn_Points | count | 1 | beads of an abacus run | -
ui_higher_point_appear | high_bead | 1 | beads and G | -
ui_hud_buy | purse | 3 | two coins in a purse | every change of the coins, up or down
ui_itemcollection_unlocked | sticker | 1 | sticker pressed on, three bells | souvenir sticker in the passport; landmarks open
ui_itemunlocked_screenappear | unveiled | 1 | cloth drawn away, chord of A | -
ui_loadingscreen_appear | curtain_in*0.9 | 1 | like ui_Cloud_In, heavier | -
ui_loadingscreen_disappear | curtain_out*0.9 | 1 | like ui_Cloud_Out, heavier | -
ui_locked | shut | 1 | padlock shaken | a locked city is tapped
ui_miss | no_fit | 3 | card shakes its head on the felt | a card that does not fit; cards overlooked when drawing; no friends yet
ui_new_best_score | best | 1 | four bells, after a breath | with or 1 s before the stamp, result of a level
ui_next_node_appear | way_on | 1 | stop on the road springs up, two tones | next level on the map
ui_node_highlighted | gold | 1 | strings, three bells | a level has all its stars, 0.3 s after the last
ui_node_star_highlighted1 | star_pin(tone='E5') | 1 | star pinned on, E | first star on the map, then every 0.3 s
ui_node_star_highlighted2 | star_pin(tone='G5') | 1 | G | second
ui_node_star_highlighted3 | star_pin(tone='C6') | 1 | C | third
ui_pamphlet_close | leaflet_shut | 1 | leaflet folded | -
ui_pamphlet_open | leaflet_open | 1 | leaflet unfolded | a page or card of a list glides into place
ui_pamphlet_Sparkle | sparkle | 1 | pins fall on a musical box | a new quest is seen; a quest's reward is in
ui_passport_close | booklet_shut | 1 | booklet shut | the travel journal closes
ui_passport_open | booklet_open | 1 | cover creaks, page turns | the travel journal opens
ui_passport_stamp | stamp(weight=1.15) | 1 | rubber stamp, larger | new best score
ui_point_appear | bead | 3 | one bead of an abacus | every score, with the card's own sound
ui_point_appear1 | beads | 1 | two beads | the same above four in a row
ui_poppup_in | panel_in | 1 | sheet drops on two threads | a window opens
ui_poppup_out | panel_out | 1 | and is drawn up | a window closes
ui_quest_collect_button | big_press | 1 | button, ticket torn | quest collected (with the next)
ui_quest_collected | collected | 1 | two strings, a coin | quest collected
ui_quest_complete_notification | notice | 1 | two tones, C | quest completed, just before ui_bigger_reward
ui_quest_GoCollect_Button_Flip | turn_over | 1 | board turned over | button on a quest card turns
ui_quest_item_won_notification | notice_item | 1 | two tones, A | -
ui_quest_points_add_complete | five_steps(last=0) | 1 | five steps up | -
ui_quest_points_and_complete | five_steps(last=1) | 1 | five steps up, chord | quest card fills; new card back or frame
ui_quest_points_completed | complete | 1 | chord of C, three bells | total of the wheel; quest card done; first landmark
ui_quest_Reward_Collected | handed_over | 1 | parcel handed over, three strings | a reward window opens
ui_retry_button | again | 1 | button, page back | -
ui_star_in | star_hung | 1 | star hooked in, bells A and E | a star lights up above the board
ui_ticket_in | ticket | 1 | ticket through the punch | -
ui_timedmarkers_appear | watch | 1 | pocket watch opens and runs | a card is played against time
ui_undo | take_back | 1 | card slides back | -
vo_pilot_leaving | pilot_bye | 1 | cabin bell, "Ladies and gentlemen, we are leaving. Good-bye!" | -
vo_pilot_welcome | pilot_hello | 1 | cabin bell, "Hello, hello! Welcome to our city." | first arrival in a city, 1 s after its map has opened
'''
OVERLAP = '''ca_deal ca_tap_deck ca_tap_yes ob_wind_move ob_suit_fill pu_thunderbolt_lighting sfx_CoinsUp sfx_StarDown_1 sfx_WheelSpin ui_timedmarkers_appear ui_point_appear'''.split()  # may sound over themselves


def entries():
    out = []
    for l in LIST.strip().split('\n'):
        c = [x.strip() for x in l.split('|')]
        how = c[1]
        var = 1
        ratio = 1.0
        if '#' in how:
            how, v = how.rsplit('#', 1)
            var = int(v)
        if '*' in how:
            how, q = how.rsplit('*', 1)
            ratio = float(q)
        name, _, arg = how.partition('(')
        out.append(
            dict(
                id=c[0],
                recipe=name,
                args=eval('dict(' + arg) if arg else {},
                ratio=ratio,
                first=var,
                n=int(c[2]),
                what=c[3],
                where=c[4],
            )
        )
    return out

#pragma once
#include <string>

// The names of all pictures that the game asks for, and who looks how: a face
// follows the player's family, a figure the chapter of life.
class Textures {
public:
    Textures() = delete;

    // Buttons of many screens.
    static constexpr const char* BTN_ARROW = "btn_arrow";
    static constexpr const char* BTN_MENU = "btn_menu";
    static constexpr const char* BTN_CLOSE = "btn_close";
    static constexpr const char* BTN_YES = "btn_yes";
    static constexpr const char* BTN_NO = "btn_no";
    static constexpr const char* BTN_BACK = "btn_back";
    static constexpr const char* BTN_OK = "btn_ok";
    static constexpr const char* BTN_OK_BIG = "btn_ok_big";
    static constexpr const char* BTN_BACK_BIG = "btn_back_big";
    static constexpr const char* BTN_RED = "btn_red";
    static constexpr const char* BTN_RED_SMALL = "btn_red_small";
    static constexpr const char* BTN_GREEN = "btn_green";
    static constexpr const char* BTN_BLUE_SMALL = "btn_blue_small";
    static constexpr const char* BTN_EDIT = "btn_edit";
    static constexpr const char* BTN_DELETE = "btn_delete";
    static constexpr const char* ICON_TICK = "icon_tick";
    static constexpr const char* BTN_DROPDOWN = "btn_dropdown";

    // The menus, before a life begins.
    static constexpr const char* CREDITS = "credits_logos";
    static constexpr const char* BTN_FACEBOOK_LOGIN = "btn_facebook_login";
    static constexpr const char* BTN_CONTACT = "btn_contact";
    static constexpr const char* BTN_FACEBOOK = "btn_facebook";
    static constexpr const char* BTN_MONEY_TOOLS = "btn_money_tools";
    static constexpr const char* BTN_SETTINGS = "btn_settings";
    static constexpr const char* BTN_MUSIC = "btn_music";
    static constexpr const char* BTN_SOUND = "btn_sound";
    static constexpr const char* THUMBNAIL_EMPTY = "thumbnail_empty";
    static constexpr const char* BTN_HELP_FEEDBACK = "btn_help_feedback";
    static constexpr const char* BTN_LATER = "btn_later";
    static constexpr const char* FEEDBACK_SPEECH = "feedback_speech";
    static constexpr const char* BACKGROUND_AVATAR_SELECT = "background_avatar_select";
    static constexpr const char* BACKGROUND_AVATAR_CREATION = "background_avatar_creation";
    static constexpr const char* PALETTE_BG = "palette_bg";
    static constexpr const char* BACKGROUND_CHALLENGES_SELECT = "background_challenges_select";
    static constexpr const char* SEPARATOR_CHALLENGES = "separator_challenges";
    static constexpr const char* BTN_SELECT = "btn_select";
    static constexpr const char* PROGRESSBAR_EDGE = "progressbar_edge";
    static constexpr const char* PROGRESSBAR_MIDDLE = "progressbar_middle";
    static constexpr const char* PROGRESSBAR_BG = "progressbar_bg";
    static constexpr const char* CHALLENGES_FRESH_GRAD = "challenges_fresh_grad";
    static constexpr const char* CHALLENGES_PHILANTHROPIST = "challenges_philanthropist";
    static constexpr const char* CHALLENGES_UNLUCKY_GUY = "challenges_unlucky_guy";
    static constexpr const char* THUMB_FRESH_GRAD = "thumbnail_fresh_grad";
    static constexpr const char* THUMB_PHILANTHROPIST = "thumbnail_philanthropist";
    static constexpr const char* THUMB_UNLUCKY_GUY = "thumbnail_unlucky_guy";
    static constexpr const char* BUCKETFIELD = "bucketfield";
    static constexpr const char* BTN_BUCKETFIELD_ADD = "btn_bucketfield_add";
    static constexpr const char* BTN_BUCKETFIELD_EDIT = "btn_bucketfield_edit";
    static constexpr const char* TAGCLOUD = "tagcloud";
    static constexpr const char* POPUP_BUCKETLIST = "popup_bucketlist";
    static constexpr const char* FIELD_BUCKETLIST = "field_bucketlist";
    static constexpr const char* TOGGLE_RECURRING = "toggle_recurring";
    static constexpr const char* TOGGLE_NON_RECURRING = "toggle_non_recurring";
    static constexpr const char* BROWSER_BACK = "browser_back";
    static constexpr const char* BROWSER_CLOSE = "browser_close";
    static constexpr const char* BROWSER_SPINNER = "browser_spinner";

    // What lies over the world: meters, cash, time, life cards, hints.
    static constexpr const char* BTN_PAUSE = "btn_pause";
    static constexpr const char* BTN_SCREENSHOT = "btn_screenshot";
    static constexpr const char* BTN_WALLET = "btn_wallet";
    static constexpr const char* BTN_LIFE_CARDS = "btn_lifecards";
    static constexpr const char* BTN_CHALLENGE_PROGRESS = "btn_challenge_progress";
    static constexpr const char* ATTRIBUTE_FRAME = "attribute_frame";
    static constexpr const char* ATTRIBUTE_CAREER = "attribute_career";
    static constexpr const char* ATTRIBUTE_HEALTH = "attribute_health";
    static constexpr const char* ATTRIBUTE_SOCIAL = "attribute_social";
    static constexpr const char* ATTRIBUTE_STRESS = "attribute_stress";
    static constexpr const char* ATTRIBUTE_BAR_BASE = "attribute_bar_base";
    static constexpr const char* ATTRIBUTE_BAR_CAREER = "attribute_bar_career";
    static constexpr const char* ATTRIBUTE_BAR_HEALTH = "attribute_bar_health";
    static constexpr const char* ATTRIBUTE_BAR_SOCIAL = "attribute_bar_social";
    static constexpr const char* ATTRIBUTE_BAR_STRESS = "attribute_bar_stress";
    static constexpr const char* ATTRIBUTE_SUNSHINE = "attribute_sunshine";
    static constexpr const char* ATTRIBUTE_HAPPY = "attribute_happy";
    static constexpr const char* ATTRIBUTE_NEUTRAL = "attribute_neutral";
    static constexpr const char* ATTRIBUTE_SAD = "attribute_sad";
    static constexpr const char* ATTRIBUTE_DEPRESSED = "attribute_depressed";
    static constexpr const char* INCOME_BAR = "income_bar";
    static constexpr const char* TIMELINE = "timeline";
    static constexpr const char* TIMELINE_AGE = "timeline_age";
    static constexpr const char* TIMELINE_EMPTY = "timeline_empty";
    static constexpr const char* TIMELINE_FULL = "timeline_full";
    static constexpr const char* TIMELINE_MAN = "timeline_man";
    static constexpr const char* LIFECARDS_DECK = "lifecards_deck";
    static constexpr const char* LIFECARD_BG = "lifecard_bg";
    static constexpr const char* LIFECARD_GET_A_JOB = "icon_lifecards_getajob";
    static constexpr const char* LIFECARD_GRADUATION = "icon_lifecard_graduation";
    static constexpr const char* LIFECARD_MARRIAGE = "icon_lifecard_getmarried";
    static constexpr const char* LIFECARD_CHILD = "icon_lifecard_havechild";
    static constexpr const char* LIFECARD_HOUSE = "icon_lifecard_buyhouse";
    static constexpr const char* LIFECARD_SELL_HOUSE = "icon_lifecard_sellhouse";
    static constexpr const char* LIFECARD_CAR = "icon_lifecard_buycar";
    static constexpr const char* LIFECARD_SELL_CAR = "icon_lifecard_sellcar";
    static constexpr const char* LIFECARD_RETIRE = "icon_lifecard_retirement";
    static constexpr const char* LIFECARD_UNRETIRE = "icon_lifecard_outofretirement";
    static constexpr const char* LIFECARD_PET = "icon_lifecard_pet";
    static constexpr const char* TUTORIAL_HAND = "tutorial_hand";
    static constexpr const char* TUTORIAL_OVERLAY = "tutorial_overlay";
    static constexpr const char* TUTORIAL_OVERLAY_ROUND = "tutorial_overlay_round";
    static constexpr const char* ARROW = "arrow";

    // Places, visitors and what hangs over a head. Four names begin those of a
    // row of pictures: both walks, the thought bubble and the tutorial's hand.
    static constexpr const char* GAME_BACKGROUND_HDB = "background_hdb";
    static constexpr const char* GAME_BACKGROUND_CBD = "background_cbd";
    static constexpr const char* GAME_BACKGROUND_NIGHT = "background_night";
    static constexpr const char* GAME_BACKGROUND_OFFICE = "background_office";
    static constexpr const char* GAME_BACKGROUND_BANK = "background_bank";
    static constexpr const char* GAME_BACKGROUND_MARINA = "background_marina";
    static constexpr const char* GAME_BACKGROUND_BEACH = "background_beach";
    static constexpr const char* GAME_BACKGROUND_HOME = "background_home";
    static constexpr const char* GAME_BACKGROUND_ROM = "background_rom";
    static constexpr const char* GAME_BACKGROUND_HOSPITAL = "background_hospital";
    static constexpr const char* SPEECH_BUBBLE = "speech_bubble";
    static constexpr const char* THOUGHT_BUBBLE = "thoughtbubble";
    static constexpr const char* ICON_SICK = "icon_sick";
    static constexpr const char* ICON_OVERTIME = "icon_overtime";
    static constexpr const char* AVATAR_WALK = "avatar-walk";
    static constexpr const char* AVATAR_SAD_WALK = "avatar-sad-walk";
    static constexpr const char* NPC_AUNT = "aunt";
    static constexpr const char* NPC_UNCLE = "uncle";
    static constexpr const char* NPC_BOSS = "boss";
    static constexpr const char* NPC_LOAN_OFFICER = "loan_officer";
    static constexpr const char* NPC_DOCTOR = "doctor";
    static constexpr const char* NPC_MAILBOX = "mailbox";
    static constexpr const char* NPC_DOG = "dog_golden";
    static constexpr const char* NPC_CAT = "cat_black";

    // Questions and their controls.
    static constexpr const char* POPUP = "popup";
    static constexpr const char* POPUP_BIG = "popup_big";
    static constexpr const char* DIALOG_BUBBLE = "dialog_bubble";
    static constexpr const char* SEPARATOR = "separator_long";
    static constexpr const char* SEPARATOR_SHORT = "separator_short";
    static constexpr const char* ICON_BLURB = "icon_blurb";
    static constexpr const char* SCRUBBER_CIRCLE = "scrubber_circle";
    static constexpr const char* SCRUBBER_BG = "scrubber_bar";
    static constexpr const char* SCRUBBER_BAR_BG = "scrubber_bar_bg";
    static constexpr const char* SCRUBBER_BAR_ORANGE = "scrubber_bar_orange";
    static constexpr const char* SCRUBBER_BAR_GREEN = "scrubber_bar_green";
    static constexpr const char* SCRUBBER_BAR_PINK = "scrubber_bar_pink";
    static constexpr const char* SCRUBBER_GREEN = "scrubber_bar_green_full";
    static constexpr const char* SCRUBBER_ORANGE = "scrubber_bar_orange_full";
    static constexpr const char* SCRUBBER_CIRCLE_FOOD = "scrubber_circle_food";
    static constexpr const char* SCRUBBER_CIRCLE_TRANSPORT = "scrubber_circle_transport";
    static constexpr const char* SCRUBBER_CIRCLE_GRADTRIP = "scrubber_circle_gradtrip";
    static constexpr const char* SCRUBBER_CIRCLE_SHOPPING = "scrubber_circle_shopping";
    static constexpr const char* SCRUBBER_CIRCLE_HOBBY = "scrubber_circle_hobby";
    static constexpr const char* SCRUBBER_CIRCLE_PARENTS = "scrubber_circle_parents";
    static constexpr const char* SCRUBBER_CIRCLE_SAVINGS = "scrubber_circle_savings";
    static constexpr const char* SCRUBBER_CIRCLE_RENOVATION = "scrubber_circle_renovation";
    static constexpr const char* SCRUBBER_CIRCLE_DONATION = "scrubber_circle_donation";
    static constexpr const char* SCRUBBER_CIRCLE_SALARY = "scrubber_circle_salary";
    static constexpr const char* SCRUBBER_CIRCLE_OVERTIME = "scrubber_circle_overtime";

    // The wallet and the money tools.
    static constexpr const char* BACKGROUND_UI = "background_ui";
    static constexpr const char* WALLET_TAB = "wallet_tab";
    static constexpr const char* WALLET_TAB_SHADOW = "wallet_tab_shadow";
    static constexpr const char* WALLET_FRAME = "wallet_frame";
    static constexpr const char* WALLET_CLOSE = "btn_wallet_close";
    static constexpr const char* ICON_ACCOUNTS_CASH = "icon_accounts_cash";
    static constexpr const char* ICON_ACCOUNTS_SAVINGS = "icon_accounts_savings";
    static constexpr const char* ICON_ACCOUNTS_CPF = "icon_accounts_cpf";
    static constexpr const char* ICON_ACCOUNTS_INVESTMENTS = "icon_accounts_investments";
    static constexpr const char* ICON_ACCOUNTS_INSURANCE = "icon_accounts_insurance";
    static constexpr const char* ICON_ACCOUNTS_CREDIT_CARD = "icon_accounts_creditcard";
    static constexpr const char* ICON_ACCOUNTS_LOAN = "icon_accounts_loan";
    static constexpr const char* BTN_DROP_ARROW = "btn_accounts_droparrow";
    static constexpr const char* BTN_DROP_ARROW_WHITE = "btn_accounts_droparrow_white";
    static constexpr const char* BTN_ACCOUNTS = "btn_accounts";
    static constexpr const char* BTN_ACCOUNTS_GREEN = "btn_accounts_green";
    static constexpr const char* BTN_ACCOUNTS_RED = "btn_accounts_red";
    static constexpr const char* TOGGLE_WITHDRAW = "toggle_withdraw";
    static constexpr const char* TOGGLE_DEPOSIT = "toggle_deposit";
    static constexpr const char* ICON_INVEST_PROFILE = "icon_invest_profile";
    static constexpr const char* ICON_INVEST_PRODUCTS = "icon_invest_products";
    static constexpr const char* ICON_INVEST_PRICE_CHART = "icon_invest_price_chart";
    static constexpr const char* PRODUCT_INVESTMENT = "product_investment"; // with its number, as below
    static constexpr const char* PRODUCT_INSURANCE = "product_insurance";
    static constexpr const char* TOGGLE_BUY = "toggle_buy";
    static constexpr const char* TOGGLE_SELL = "toggle_sell";
    static constexpr const char* TABBAR_BG_HISTORY = "tabbar_bg_history";
    static constexpr const char* MONTH_TAB_FIRST = "month_tab_first";
    static constexpr const char* MONTH_TAB_FIRST_SELECTED = "month_tab_first_down";
    static constexpr const char* MONTH_TAB = "month_tab";
    static constexpr const char* MONTH_TAB_SELECTED = "month_tab_down";
    static constexpr const char* MONTH_TAB_LAST = "month_tab_last";
    static constexpr const char* MONTH_TAB_LAST_SELECTED = "month_tab_last_down";
    static constexpr const char* TOGGLE_LIST = "toggle_list";
    static constexpr const char* TOGGLE_GRAPH = "toggle_graph";
    static constexpr const char* HEADERBAR_LIFESTYLE = "headerbar_lifestyle";
    static constexpr const char* ICON_CREDIT_CARD = "icon_lifestyle_creditcard";
    static constexpr const char* ICON_CASH = "icon_lifestyle_cash";
    static constexpr const char* BTN_LIFESTYLE_EDIT = "btn_lifestyle_edit";
    static constexpr const char* BTN_LIFESTYLE_OK = "btn_lifestyle_ok";
    static constexpr const char* NETWORTH_BUBBLE = "networth_bubble";
    static constexpr const char* NETWORTH_POINTER = "networth_pointer";
    static constexpr const char* NETWORTH_SPINNER_EFFECT = "networth_spinner_effect";
    static constexpr const char* ICON_NETWORTH_HOUSE = "icon_networth_house";
    static constexpr const char* ICON_NETWORTH_CAR = "icon_networth_car";
    static constexpr const char* ICON_NETWORTH_CASH = "icon_networth_cash";
    static constexpr const char* ICON_NETWORTH_INVESTMENTS = "icon_networth_investments";
    static constexpr const char* ICON_NETWORTH_COLLEGELOAN = "icon_networth_collegeloan";

    // The big decisions, and what a bank sells.
    static constexpr const char* ADVICE_BAR = "advice_bar";
    static constexpr const char* ADVICE_AUNT = "advice_button_aunt";
    static constexpr const char* ADVICE_UNCLE = "advice_button_uncle";
    static constexpr const char* ADVICE_COUSIN = "advice_button_cousin";
    static constexpr const char* ADVICE_SPEECH_TIP = "advice_speech_tip";
    static constexpr const char* CARD_DAILY = "creditcard_daily";
    static constexpr const char* CARD_LIFESTYLE = "creditcard_lifestyle";
    static constexpr const char* CARD_TRAVEL = "creditcard_travel";
    static constexpr const char* BTN_APPLY = "btn_apply";
    static constexpr const char* BTN_CANCEL = "btn_cancel";
    static constexpr const char* BTN_VIEW_STATEMENT = "btn_view_statement";
    static constexpr const char* BTN_CANDY = "btn_candy";
    static constexpr const char* BTN_HDB_NEW = "btn_hdb";
    static constexpr const char* BTN_HDB_NEW_DOWN = "btn_hdb_down";
    static constexpr const char* BTN_HDB_RESALE = "btn_hdb";
    static constexpr const char* BTN_HDB_RESALE_DOWN = "btn_hdb_down";
    static constexpr const char* BTN_CONDO = "btn_condo";
    static constexpr const char* BTN_CONDO_DOWN = "btn_condo_down";
    static constexpr const char* BTN_LANDED = "btn_landed";
    static constexpr const char* BTN_LANDED_DOWN = "btn_landed_down";
    static constexpr const char* ICON_HDB = "icon_hdb";
    static constexpr const char* ICON_CONDO = "icon_condo";
    static constexpr const char* ICON_LANDED = "icon_landed";
    static constexpr const char* GRAPH_FIXED_RATE = "graph_fixed_rate";
    static constexpr const char* GRAPH_FLOATING_RATE = "graph_floating_rate";
    static constexpr const char* GRAPH_PELLIN_LOAN_1 = "graph_pellinloan01";
    static constexpr const char* GRAPH_PELLIN_LOAN_2 = "graph_pellinloan02";
    static constexpr const char* BTN_TOYOTA = "btn_toyota";
    static constexpr const char* BTN_TOYOTA_DOWN = "btn_toyota_down";
    static constexpr const char* BTN_VOLKSWAGEN = "btn_volkswagen";
    static constexpr const char* BTN_VOLKSWAGEN_DOWN = "btn_volkswagen_down";
    static constexpr const char* BTN_BMW = "btn_bmw";
    static constexpr const char* BTN_BMW_DOWN = "btn_bmw_down";
    static constexpr const char* BTN_FERRARI = "btn_ferrari";
    static constexpr const char* BTN_FERRARI_DOWN = "btn_ferrari_down";
    static constexpr const char* ICON_TOYOTA = "icon_toyota";
    static constexpr const char* ICON_VOLKSWAGEN = "icon_volkswagen";
    static constexpr const char* ICON_BMW = "icon_bmw";
    static constexpr const char* ICON_FERRARI = "icon_ferrari";
    static constexpr const char* SCRUBBER_CIRCLE_PROPOSAL = "scrubber_circle_proposal";
    static constexpr const char* SCRUBBER_CIRCLE_WEDDING = "scrubber_circle_wedding";
    static constexpr const char* SCRUBBER_CIRCLE_HONEYMOON = "scrubber_circle_honeymoon";
    static constexpr const char* ICON_PROPOSAL = "icon_proposal";
    static constexpr const char* ICON_WEDDING = "icon_wedding";
    static constexpr const char* ICON_HONEYMOON = "icon_honeymoon";
    static constexpr const char* BTN_DOG = "button_dog";
    static constexpr const char* BTN_CAT = "button_cat";
    static constexpr const char* MEDISHIELD_PANEL_TOP = "medishield_panel_top";
    static constexpr const char* MEDISHIELD_PANEL_TOP_DOWN = "medishield_panel_top_down";
    static constexpr const char* MEDISHIELD_PANEL_LEFT = "medishield_panel_left";
    static constexpr const char* MEDISHIELD_PANEL_LEFT_DOWN = "medishield_panel_left_down";
    static constexpr const char* MEDISHIELD_PANEL_RIGHT = "medishield_panel_right";
    static constexpr const char* MEDISHIELD_PANEL_BOTTOM = "medishield_panel_bottom";
    static constexpr const char* MEDISHIELD_PANEL_BOTTOM_DOWN = "medishield_panel_bottom_down";
    static constexpr const char* MEDISHIELD_PYRAMID_TOP = "medishield_pyramid_top";
    static constexpr const char* MEDISHIELD_PYRAMID_TOP_DOWN = "medishield_pyramid_top_down";
    static constexpr const char* MEDISHIELD_PYRAMID_MIDDLE = "medishield_pyramid_middle";
    static constexpr const char* MEDISHIELD_PYRAMID_MIDDLE_DOWN = "medishield_pyramid_middle_down";
    static constexpr const char* MEDISHIELD_PYRAMID_BOTTOM = "medishield_pyramid_bottom";
    static constexpr const char* MEDISHIELD_PYRAMID_BOTTOM_DOWN = "medishield_pyramid_bottom_down";
    static constexpr const char* MEDISHIELD_TICK = "icon_insurance_tick";
    static constexpr const char* MEDISHIELD_CROSS = "icon_insurance_cross";

    // Farewells.
    static constexpr const char* FUNERAL_1 = "funeral_lvl1";
    static constexpr const char* FUNERAL_2 = "funeral_lvl2";
    static constexpr const char* FUNERAL_3 = "funeral_lvl3";
    static constexpr const char* OBITUARY_BG = "obituary_bg";
    static constexpr const char* OBITUARY_PORTRAIT_1 = "obituary_portrait1";
    static constexpr const char* OBITUARY_FRAME_1A = "obituary_frame1a";
    static constexpr const char* OBITUARY_FRAME_1B = "obituary_frame1b";
    static constexpr const char* OBITUARY_PORTRAIT_2 = "obituary_portrait2";
    static constexpr const char* OBITUARY_FRAME_2A = "obituary_frame2a";
    static constexpr const char* OBITUARY_FRAME_2B = "obituary_frame2b";
    static constexpr const char* OBITUARY_PORTRAIT_MALE = "obituary_portrait_male";
    static constexpr const char* OBITUARY_PORTRAIT_FEMALE = "obituary_portrait_female";

    // A figure standing, and the same one sad. Without sex and race: the player.
    static std::string avatarIdle(int gender = -1, int race = -1);
    static std::string avatarSad(int gender = -1, int race = -1);
    // In their best for the wedding, or with flowers. ID_NON is the player.
    static std::string atWedding(int npc);
    static std::string newborn(); // in a cot
    static std::string shoreOf(const std::string& destination); // as it is seen across the water
    // A visitor; the index chooses the child or the pet. Empty for nobody.
    static std::string npcIdle(int npc, int index = 0);
    // Not everybody can look sad: the others stay as they are.
    static std::string npcSad(int npc, int index = 0);

    static std::string thumbnailOf(int gender, int race, int chapter); // of another life
    static std::string thumbnailSelf();
    static std::string thumbnailSpouse();
    static std::string getKidTextureName(int gender, int age, int haircut = 0);
    // The folder with the player's own walk.
    static std::string getWalkTexturesFolder();
};

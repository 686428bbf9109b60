/*
 * Runs hero and monster kits on a small arena and checks whom a skill hits, for how much, and what
 * states, healing or movement follow. A test builds a KitStage for one model, hands it a callback
 * that sets the skill figures, casts by key (1, 2, 3 or 10) and compares the text from Cast or
 * Help, or reads the units directly. The units go by name: "kit" is the caster, and "close",
 * "left", "behind", "ahead", "hidden", "friend" and "tower" stand around it. Time passes through a
 * cast or through Arena.Advance, so the order of casts, waits and reads is part of what is tested.
 * Stages are held with using and end with their test or loop round.
 */
using System.Globalization;
using System.Numerics;
using ClientCore;

namespace Game.Tests;

/// <summary>Whom each skill hits, for what, and what they suffer from it. Skill 1 is the common attack.</summary>
public sealed class KitSkillTests
{
    /// <summary>
    /// A row reads: model, skill key, then the units that were touched, separated by commas. After
    /// a unit's name come the amounts of its hits in order, then the type names of the states it
    /// bears. So "close 700 700 dotState" means two hits of 700 and a dotState. A unit that is left
    /// out was neither hit nor changed, so a wrong reach shows up as well as a wrong amount.
    /// </summary>
    [Theory]
    [InlineData("Axe", 1, "close 175")]
    [InlineData("Axe", 3, "close 700 700 dotState, hidden 700 700 dotState")]
    [InlineData("Axe", 10, "close 1050")]
    [InlineData("Chunli", 1, "close 175")]
    [InlineData("Chunli", 2, "close 350, left 350, behind 350")]
    [InlineData("Chunli", 3, "close 700 slowed, left 700 slowed, ahead 700 slowed, hidden 700 slowed")]
    [InlineData("Chunli", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("Doom", 1, "close 175")]
    [InlineData("Doom", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("Doom", 3, "close 700, left 700, behind 700, hidden 700")]
    [InlineData("Doom", 10, "close 1050 1050 stunsState dotState, ahead 1050 1050 stunsState dotState, hidden 1050 1050 stunsState dotState")]
    [InlineData("NessaroSollitChristmas", 1, "close 175")]
    [InlineData("NessaroSollitChristmas", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("NessaroSollitChristmas", 3, "close 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("NessaroSollitChristmas", 10, "close 1050 slowed, left 1050 slowed, behind 1050 slowed, ahead 1050 slowed, hidden 1050 slowed")]
    [InlineData("Clinkz", 1, "close 175")]
    [InlineData("Clinkz", 2, "close 350, ahead 350")]
    [InlineData("Clinkz", 3, "close 700 slowed, left 700 slowed, behind 700 slowed, hidden 700 slowed")]
    [InlineData("Clinkz", 10, "close 1050, ahead 1050")]
    [InlineData("LirreNostrelValentine", 1, "close 175")]
    [InlineData("LirreNostrelValentine", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("LirreNostrelValentine", 3, "close 700 stunsState damageIncreaseState, left 700 stunsState damageIncreaseState, "
        + "behind 700 stunsState damageIncreaseState, ahead 700 stunsState damageIncreaseState, hidden 700 stunsState damageIncreaseState")]
    [InlineData("LirreNostrelValentine", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("VaeloDorvel_Blackshirt", 1, "close 175")]
    [InlineData("VaeloDorvel_Blackshirt", 2, "close 350 vaelodorvelCurse, left 350 vaelodorvelCurse, behind 350 vaelodorvelCurse, hidden 350 vaelodorvelCurse")]
    [InlineData("VaeloDorvel_Blackshirt", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("VaeloDorvel_Blackshirt", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("VaeloDorvel_HalfTrummel", 1, "close 175")]
    [InlineData("VaeloDorvel_HalfTrummel", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("VaeloDorvel_HalfTrummel", 3, "close 700 stunsState, left 700 stunsState, behind 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("VaeloDorvel_HalfTrummel", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("VaeloDorvel_Junior", 1, "close 175")]
    [InlineData("VaeloDorvel_Junior", 2, "close 350, hidden 350")]
    [InlineData("VaeloDorvel_Junior", 10, "close 1050 BloodPoisonHigh, hidden 1050 BloodPoisonHigh")]
    [InlineData("UmbrinVoskellYoung", 1, "close 175")]
    [InlineData("UmbrinVoskellYoung", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("UmbrinVoskellYoung", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("UmbrinVoskellYoung", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("UmbrinVoskellYukata", 1, "close 175")]
    [InlineData("UmbrinVoskellYukata", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("UmbrinVoskellYukata", 3, "close 700 defenseState, ahead 700 defenseState, hidden 700 defenseState")]
    [InlineData("UmbrinVoskellYukata", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("PravelGemmock", 1, "close 175")]
    [InlineData("PravelGemmock", 2, "close 350 350 350 dotState")]
    [InlineData("PravelGemmock", 3, "close 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("PravelGemmock", 10, "close 1050 stunsState, ahead 1050 stunsState")]
    [InlineData("LirreNostrel_w", 1, "close 175")]
    [InlineData("LirreNostrel_w", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("LirreNostrel_w", 3, "close 700, left 700, behind 700, ahead 700 700, hidden 700, tower 700")]
    [InlineData("LirreNostrel_w", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("IvostDreskinTamsk", 1, "close 175")]
    [InlineData("IvostDreskinTamsk", 2, "close 350 458, left 458, hidden 350 458")]
    [InlineData("IvostDreskinTamsk", 3, "close 700 700 stunsState, left 700 stunsState, behind 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("IvostDreskinTamsk", 10, "close 1050 1050 stunsState, left 1050 1050 stunsState, behind 1050 1050 stunsState, ahead 1050 1050 stunsState, hidden 1050 1050 stunsState")]
    [InlineData("CorvishPaldraneMask", 1, "close 175")]
    [InlineData("CorvishPaldraneMask", 2, "close 350, hidden 350")]
    [InlineData("CorvishPaldraneMask", 3, "close 700 slowed, ahead 700 slowed, hidden 700 slowed")]
    [InlineData("CorvishPaldraneMask", 10, "close 1050 slowed, ahead 1050 slowed, hidden 1050 slowed")]
    [InlineData("Oltho_Verrit_red_mask", 1, "close 175")]
    [InlineData("Oltho_Verrit_red_mask", 2, "close 350 stunsState, hidden 350 stunsState")]
    [InlineData("Oltho_Verrit_red_mask", 10, "close 1050 stunsState, ahead 1050 stunsState, hidden 1050 stunsState")]
    [InlineData("StennickBrothersElder", 1, "close 175")]
    [InlineData("StennickBrothersElder", 2, "close 350, hidden 350")]
    [InlineData("StennickBrothersElder", 3, "close 700 stunsState, hidden 700 stunsState")]
    [InlineData("StennickBrothersElder", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("ElsobeChristmas", 1, "close 175")]
    [InlineData("ElsobeChristmas", 3, "close 700 stunsState, hidden 700 stunsState")]
    [InlineData("ElsobeChristmas", 10, "close 1050 1050, left 1050 1050, behind 1050 1050, hidden 1050 1050, friend antiCriticalRate")]
    [InlineData("ElsobeEaster", 1, "close 175")]
    [InlineData("ElsobeMarrowinHolloween", 1, "close 175")]
    [InlineData("ElsobeMarrowinHolloween", 2, "close 350 slowed, ahead 350 slowed, hidden 350 slowed")]
    [InlineData("ElsobeMarrowinHolloween", 3, "close 700 forbiddenHealState, left 700 forbiddenHealState, behind 700 forbiddenHealState, ahead 700 forbiddenHealState, hidden 700 forbiddenHealState")]
    [InlineData("ElsobeMarrowinHolloween", 10, "close 1050 1050 stunsState, left 1050 stunsState, behind 1050 stunsState, ahead 1050 1050 stunsState, hidden 1050 1050 stunsState")]
    [InlineData("ElsobeValentine", 1, "close 175")]
    [InlineData("ElsobeValentine", 2, "close 350, left 350, behind 350, ahead 350, hidden 350")]
    [InlineData("ElsobeValentine", 3, "close 700, left 700, ahead 700, hidden 700")]
    [InlineData("ElsobeValentine", 10, "close 1050 forceAttackState, left 1050 forceAttackState, behind 1050 forceAttackState, hidden 1050 forceAttackState")]
    [InlineData("BrevaltRaskeltEaster", 1, "close 175")]
    [InlineData("BrevaltRaskeltEaster", 2, "close 350 350 350 slowed, left 350 350 350 slowed, behind 350 350 350 slowed, hidden 350 350 350 slowed")]
    [InlineData("BrevaltRaskeltEaster", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("BrevaltRaskeltEaster", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("BrevaltRaskeltHolloween", 1, "close 175")]
    [InlineData("BrevaltRaskeltHolloween", 2, "close 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("BrevaltRaskeltHolloween", 3, "close 700, hidden 700")]
    [InlineData("BrevaltRaskeltHolloween", 10, "close 1050 1050 dotState, hidden 1050 1050 dotState")]
    [InlineData("NessaroSollitEaster", 1, "close 175")]
    [InlineData("NessaroSollitEaster", 2, "close 350 forceAttackState, ahead 350 forceAttackState, hidden 350 forceAttackState")]
    [InlineData("NessaroSollitEaster", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("NessaroSollitValentine", 1, "close 175")]
    [InlineData("NessaroSollitValentine", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("NessaroSollitValentine", 3, "close 700, hidden 700")]
    [InlineData("NessaroSollitValentine", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("Nessaro", 1, "close 175")]
    [InlineData("Nessaro", 2, "close 350 350 stunsState, left 350 350 stunsState, behind 350 350 stunsState, hidden 350 350 stunsState")]
    [InlineData("Nessaro", 3, "close 700, left 700, behind 700, hidden 700")]
    [InlineData("Nessaro", 10, "close 350 350 350 350, left 350, behind 350, ahead 350 350 350, hidden 350 350 350 350")]
    [InlineData("Salbrin_Yennet", 1, "close 175")]
    [InlineData("Salbrin_Yennet", 2, "close 350, left 350, behind 350, hidden 350")]
    [InlineData("Salbrin_Yennet", 3, "close 700 forceAttackState OffsetAttackSpeedPerState, left 700 forceAttackState OffsetAttackSpeedPerState, "
        + "behind 700 forceAttackState OffsetAttackSpeedPerState, hidden 700 forceAttackState OffsetAttackSpeedPerState")]
    [InlineData("Salbrin_Yennet", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050, friend absorbDamageState")]
    [InlineData("EbbrinYukata", 1, "close 175")]
    [InlineData("EbbrinYukata", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("EbbrinYukata", 3, "close 700 slowed forbiddenHealState, ahead 700 slowed forbiddenHealState, hidden 700 slowed forbiddenHealState")]
    [InlineData("EbbrinYukata", 10, "close 1050 1050, left 1050 1050, behind 1050 1050, ahead 1050 1050, hidden 1050 1050")]
    [InlineData("Ebbrin_Crandel", 1, "close 175")]
    [InlineData("Ebbrin_Crandel", 2, "close 350 OffsetAttackSpeedPerState, ahead 350")]
    [InlineData("Ebbrin_Crandel", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("TollumeYukata", 1, "close 175")]
    [InlineData("TollumeYukata", 2, "close 350 slowed, ahead 350 slowed, hidden 350 slowed")]
    [InlineData("TollumeYukata", 3, "close 700 slowed, ahead 700 slowed, hidden 700 slowed")]
    [InlineData("TollumeYukata", 10, "friend defenseState")]
    [InlineData("VinskPelgrandChristmas", 1, "close 175")]
    [InlineData("VinskPelgrandChristmas", 2, "close 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("VinskPelgrandChristmas", 3, "close 700 slowed, left 700 slowed, behind 700 slowed, ahead 700 slowed, hidden 700 slowed, tower slowed")]
    [InlineData("VinskPelgrandValentine", 1, "close 175")]
    [InlineData("VinskPelgrandValentine", 2, "close 350 slowed, ahead 350 slowed, hidden 350 slowed")]
    [InlineData("QuesselPelgrand", 1, "close 175")]
    [InlineData("QuesselPelgrand", 2, "close 350, hidden 350")]
    [InlineData("QuesselPelgrand", 3, "close 700 840 BloodPoison, left 700 840 BloodPoison, behind 700 840 BloodPoison, ahead 700 840 BloodPoison, hidden 700 840 BloodPoison")]
    [InlineData("QuesselPelgrand", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("CastovinYoung", 1, "close 175")]
    [InlineData("CastovinYoung", 2, "close 350, hidden 350")]
    [InlineData("CastovinYoung", 3, "close 700 slowed, hidden 700 slowed")]
    [InlineData("CastovinYoung", 10, "close 1050 forceAttackState, left 1050 forceAttackState, behind 1050 forceAttackState, hidden 1050 forceAttackState")]
    [InlineData("Castovin_Owl", 1, "close 175")]
    [InlineData("Castovin_Owl", 2, "close 350 350, left 350, behind 350, ahead 350 350, hidden 350 350")]
    [InlineData("Castovin_Owl", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("Castovin_Owl", 10, "close 1050 stunsState, left 1050 stunsState, behind 1050 stunsState, ahead 1050 stunsState, hidden 1050 stunsState")]
    [InlineData("GrellanBredlowHalf", 1, "close 175")]
    [InlineData("GrellanBredlowHalf", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("GrellanBredlowHalf", 3, "close 700, left 700, behind 700, ahead 700 700, hidden 700")]
    [InlineData("GrellanBredlowHalf", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("Morphling", 1, "close 175")]
    [InlineData("Morphling", 2, "close 350 350 stunsState, left 350 stunsState, behind 350 stunsState, ahead 350 stunsState, hidden 350 350 stunsState")]
    [InlineData("Morphling", 3, "close 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("Morphling", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("Abaddon", 1, "close 175")]
    [InlineData("Abaddon", 2, "close 350, hidden 350")]
    [InlineData("Bexil", 1, "close 175")]
    [InlineData("Bexil", 2, "close 350, hidden 350")]
    [InlineData("Bexil", 3, "close 700, left 700, behind 700, hidden 700")]
    [InlineData("Bexil", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("BloodSeeker", 1, "close 175")]
    [InlineData("BloodSeeker", 2, "close 350, left 350, behind 350, hidden 350")]
    [InlineData("BloodSeeker", 3, "close 700 forbiddenState, ahead 700 forbiddenState, hidden 700 forbiddenState")]
    [InlineData("BloodSeeker", 10, "close 1050 1050 dotState, left 1050, behind 1050, hidden 1050")]
    [InlineData("BrewMaster", 1, "close 175")]
    [InlineData("BrewMaster", 2, "close 350, hidden 350")]
    [InlineData("BrewMaster", 3, "close 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("BrewMaster", 10, "close 1050 stunsState, left 1050 stunsState, behind 1050 stunsState, hidden 1050 stunsState")]
    [InlineData("Vintrel", 1, "close 175")]
    [InlineData("Vintrel", 2, "close 350, hidden 350")]
    [InlineData("Vintrel", 3, "close 700, hidden 700")]
    [InlineData("Vintrel", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("Ogremagi", 1, "close 175")]
    [InlineData("Ogremagi", 2, "close 350 forceAttackState, left 350 forceAttackState, behind 350 forceAttackState, ahead 350 forceAttackState, hidden 350 forceAttackState, tower forceAttackState")]
    [InlineData("Ogremagi", 3, "close 700, left 700, ahead 700")]
    [InlineData("Ogremagi", 10, "close 1050, left 1050, behind 1050, ahead 1050")]
    [InlineData("Omniknight", 1, "close 175")]
    [InlineData("Omniknight", 2, "close 350, hidden 350")]
    [InlineData("Omniknight", 3, "close 700 stunsState, hidden 700 stunsState")]
    [InlineData("Omniknight", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("Pudge", 1, "close 175")]
    [InlineData("Pudge", 2, "close 350, hidden 350")]
    [InlineData("Pudge", 3, "close 700 700 700, left 700 700 700, behind 700 700 700, hidden 700 700 700")]
    [InlineData("Pudge", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("QueenOfPain", 1, "close 175")]
    [InlineData("QueenOfPain", 2, "close 350 350 350 dotState slowdownState defenseState")]
    [InlineData("QueenOfPain", 3, "close 700, ahead 700")]
    [InlineData("QueenOfPain", 10, "close 1050 1050 1050 forbiddenHealState, left 1050 forbiddenHealState, hidden 1050 1050 forbiddenHealState")]
    [InlineData("ShadowFiend", 1, "close 175")]
    [InlineData("ShadowFiend", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("ShadowFiend", 3, "close 700 stunsState defenseState, left 700 stunsState defenseState, "
        + "behind 700 stunsState defenseState, ahead 700 stunsState defenseState, hidden 700 stunsState defenseState")]
    [InlineData("ShadowFiend", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("CrystalMaiden", 1, "close 175")]
    [InlineData("CrystalMaiden", 2, "close 350, hidden 350")]
    [InlineData("CrystalMaiden", 3, "close 700 700 dotState, ahead 700 700 dotState")]
    [InlineData("CrystalMaiden", 10, "close 1050, left 1050, behind 1050, ahead 1050")]
    [InlineData("DrowRanger", 1, "close 43 43 43 43")]
    [InlineData("DrowRanger", 2, "close 350 slowdownState changeColorState, left 350 slowdownState changeColorState, ahead 350 slowdownState changeColorState, tower slowdownState changeColorState")]
    [InlineData("DrowRanger", 3, "close 700 forbiddenState, ahead 700 forbiddenState, hidden 700 forbiddenState")]
    [InlineData("DrowRanger", 10, "close 2100000, ahead 2100000, hidden 2100000")]
    [InlineData("EarthShaker", 1, "close 175")]
    [InlineData("EarthShaker", 2, "close 350 slowdownState, left 350 slowdownState, ahead 350 slowdownState, hidden 350 slowdownState, tower slowdownState")]
    [InlineData("EarthShaker", 3, "close 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("EarthShaker", 10, "close 1050 forbiddenState, left 1050 forbiddenState, ahead 1050 forbiddenState, hidden 1050 forbiddenState")]
    [InlineData("Gyrocopter", 1, "close 175")]
    [InlineData("Gyrocopter", 2, "close 350 slowed, hidden 350 slowed")]
    [InlineData("Gyrocopter", 3, "close 700, left 700, behind 700, hidden 700")]
    [InlineData("Gyrocopter", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("Huskar", 1, "close 175")]
    [InlineData("Huskar", 2, "close 350 forceAttackState, left 350 forceAttackState, behind 350 forceAttackState, ahead 350 forceAttackState, hidden 350 forceAttackState")]
    [InlineData("Huskar", 3, "close 700, hidden 700")]
    [InlineData("Huskar", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("Jakiro", 1, "close 175")]
    [InlineData("Jakiro", 2, "close 350, hidden 350")]
    [InlineData("Jakiro", 3, "close 700 forceAttackState damageIncreaseState, hidden 700 forceAttackState damageIncreaseState")]
    [InlineData("Jakiro", 10, "close 1050 1050 1050 stunsState, left 1050 1050 stunsState, behind 1050 1050 1050 stunsState, ahead 1050 stunsState, hidden 1050 1050 stunsState")]
    [InlineData("Kunkka", 1, "close 175, left 175")]
    [InlineData("Kunkka", 2, "close 350 350, left 350, behind 350, ahead 350, hidden 350 350")]
    [InlineData("Kunkka", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("Kunkka", 10, "close 1050 2100, left 2100, behind 2100, ahead 1050, hidden 1050 2100, friend skiImmuneState stateImmuneState")]
    [InlineData("CentaurWarrunner", 1, "close 175")]
    [InlineData("CentaurWarrunner", 2, "close 350 458, left 458, hidden 350 458")]
    [InlineData("CentaurWarrunner", 3, "close 700 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("CentaurWarrunner", 10, "close 1050 1050, left 1050, behind 1050, ahead 1050 1050, hidden 1050 1050")]
    [InlineData("CentaurWarrunnerUpgrade", 1, "close 175")]
    [InlineData("CentaurWarrunnerUpgrade", 2, "close 350, hidden 350")]
    [InlineData("CentaurWarrunnerUpgrade", 3, "close 700 stunsState, left 700 stunsState, behind 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("CentaurWarrunnerUpgrade", 10, "close 1050 1050 stunsState, left 1050 1050 stunsState, behind 1050 1050 stunsState, ahead 1050 1050 stunsState, hidden 1050 1050 stunsState")]
    [InlineData("Enchantress", 1, "close 175")]
    [InlineData("Enchantress", 2, "close 350 slowed, ahead 350 slowed, hidden 350 slowed")]
    [InlineData("Enchantress", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("LinaInverse", 1, "close 175")]
    [InlineData("LinaInverse", 2, "close 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("LinaInverse", 3, "close 700, hidden 700")]
    [InlineData("LinaInverse", 10, "close 1050, ahead 1050")]
    [InlineData("Lion", 1, "close 175")]
    [InlineData("Lion", 2, "close 350 stunsState, hidden 350 stunsState")]
    [InlineData("Lion", 3, "close 700 skillReverseBiteState, hidden 700 skillReverseBiteState")]
    [InlineData("Lion", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("Mirana", 1, "close 175")]
    [InlineData("Mirana", 3, "close 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("Mirana", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("SandKing", 1, "close 175, left 175")]
    [InlineData("SandKing", 2, "close 350 stunsState, left 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("SandKing", 3, "close forceAttackState, left forceAttackState, behind forceAttackState, ahead forceAttackState, hidden forceAttackState, tower forceAttackState")]
    [InlineData("SandKing", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("Slardar", 1, "close 175")]
    [InlineData("Slardar", 2, "close 350, left 350, behind 350, hidden 350")]
    [InlineData("Slardar", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("Slardar", 10, "close 1050 1050, left 1050 1050, behind 1050, ahead 1050 1050, hidden 1050 1050, friend slowed OffsetAttackSpeedPerState")]
    [InlineData("TideHunter", 1, "close 175")]
    [InlineData("TideHunter", 2, "close 350 slowed defenseState, ahead 350 slowed defenseState, hidden 350 slowed defenseState, tower slowed defenseState")]
    [InlineData("TideHunter", 3, "close 700 700")]
    [InlineData("TideHunter", 10, "close 1050 stunsState, left 1050 stunsState, behind 1050 stunsState, ahead 1050 stunsState")]
    [InlineData("TrollWarlord", 1, "close 175")]
    [InlineData("TrollWarlord", 2, "close 350, left 350, behind 350, ahead 350, hidden 350")]
    [InlineData("TrollWarlord", 3, "close 700 defenseState, left 700 defenseState, behind 700 defenseState, ahead 700 defenseState, hidden 700 defenseState")]
    [InlineData("TrollWarlord", 10, "close 1050 slowed, ahead 1050 slowed, hidden 1050 slowed")]
    [InlineData("Tusk", 1, "close 175")]
    [InlineData("Tusk", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("Tusk", 3, "close 700 criticalState, ahead 700 criticalState, hidden 700 criticalState")]
    [InlineData("Tusk", 10, "close 1050 1050 hitAndExplodeState, ahead 1050 1050 hitAndExplodeState, hidden 1050 1050 hitAndExplodeState")]
    [InlineData("Ursa", 1, "close 175")]
    [InlineData("Ursa", 2, "close 350 slowdownState, left 350 slowdownState, behind 350 slowdownState, hidden 350 slowdownState")]
    [InlineData("Ursa", 3, "close 700, hidden 700, friend OffsetAttackSpeedPerState")]
    [InlineData("Silencer", 1, "close 175")]
    [InlineData("Silencer", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("Silencer", 3, "close 175, ahead 175, hidden 175")]
    [InlineData("Silencer", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("Sniper", 1, "close 58 58 58")]
    [InlineData("Sniper", 2, "close 350 350 350 damageIncreaseState slowdownState, left 350 damageIncreaseState, "
        + "ahead 350 350 350 damageIncreaseState slowdownState, hidden 350 350 350 damageIncreaseState slowdownState, tower slowdownState")]
    [InlineData("Sniper", 3, "close 700 700 stunsState, left 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("Sniper", 10, "close 1050 slowed, left 1050 slowed, behind 1050 slowed, ahead 1050 slowed, hidden 1050 slowed")]
    [InlineData("StormSpirit", 1, "close 175")]
    [InlineData("StormSpirit", 2, "close 350 350 slowed, ahead 350 350 slowed, hidden 350 350 slowed")]
    [InlineData("StormSpirit", 3, "close 700 stunsState, ahead 700 stunsState, hidden 700 stunsState, friend criticalRateState")]
    [InlineData("StormSpirit", 10, "close 1050 damageIncreaseState, left 1050 damageIncreaseState, behind 1050 damageIncreaseState, "
        + "ahead 1050 damageIncreaseState, hidden 1050 damageIncreaseState, friend resistDeathState, tower damageIncreaseState")]
    [InlineData("Sven", 1, "close 175")]
    [InlineData("Sven", 2, "close 700, left 700, behind 700")]
    [InlineData("Sven", 3, "close 700, left 700, behind 700, friend defenseState")]
    [InlineData("Sven", 10, "close 1050, left 1050, behind 1050, hidden 1050")]
    [InlineData("TemplarAssassin", 1, "close 175")]
    [InlineData("TemplarAssassin", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("TemplarAssassin", 3, "close 700 defenseState slowed, ahead 700 defenseState slowed, hidden 700 defenseState slowed")]
    [InlineData("QuiltraChristmas", 1, "close 175")]
    [InlineData("QuiltraChristmas", 2, "close 350 forbiddenHealState, ahead 350 forbiddenHealState, hidden 350 forbiddenHealState")]
    [InlineData("QuiltraChristmas", 3, "close 700 slowed, ahead 700 slowed, hidden 700 slowed")]
    [InlineData("QuiltraChristmas", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("QuiltraEaster", 1, "close 175")]
    [InlineData("QuiltraEaster", 2, "close 350 slowed, ahead 350 slowed, hidden 350 slowed")]
    [InlineData("QuiltraEaster", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("QuiltraEaster", 10, "close 1050 2100 2100, left 1050 2100 2100, behind 1050 2100 2100, ahead 1050 2100 2100, hidden 1050 2100 2100")]
    [InlineData("QuiltraPaldraneValentine", 1, "close 175")]
    [InlineData("QuiltraPaldraneValentine", 2, "close 350, left 350, behind 350, ahead 350, hidden 350")]
    [InlineData("QuiltraPaldraneValentine", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("QuiltraPaldraneValentine", 10, "close 1050, left 1050, behind 1050, ahead 1050, hidden 1050")]
    [InlineData("QuiltraPaldrane_RabbitMask", 1, "close 175")]
    [InlineData("QuiltraPaldrane_RabbitMask", 2, "close 350 slowed OffsetAttackSpeedPerState, hidden 350 slowed OffsetAttackSpeedPerState")]
    [InlineData("QuiltraPaldrane_RabbitMask", 3, "close 700 stunsState defenseState, hidden 700 stunsState defenseState")]
    [InlineData("QuiltraPaldrane_RabbitMask", 10, "close 1050 1050 1050 dotState, left 1050 1050 1050 dotState, behind 1050 1050 1050 dotState, hidden 1050 1050 1050 dotState")]
    [InlineData("FrelmYukata", 1, "close 175")]
    [InlineData("FrelmYukata", 2, "close 350, left 350, ahead 350, hidden 350")]
    [InlineData("FrelmYukata", 10, "close 1050 forceAttackState damageIncreaseState, left 1050 forceAttackState damageIncreaseState, "
        + "behind 1050 forceAttackState damageIncreaseState, ahead 1050 forceAttackState damageIncreaseState, hidden 1050 forceAttackState damageIncreaseState")]
    [InlineData("Monkey", 1, "close 175")]
    [InlineData("Monkey", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("Monkey", 3, "close 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("Monkey", 10, "close 1050 1050 1050 1050, ahead 1050 1050 1050 1050, hidden 1050 1050 1050 1050")]
    [InlineData("Wuddle", 1, "close 175")]
    [InlineData("Wuddle", 2, "close 350 stunsState, left 350 stunsState, behind 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("Wuddle", 3, "close 700")]
    [InlineData("Wuddle", 10, "close 1050 stunsState, left 1050 stunsState, ahead 1050 stunsState, hidden 1050 stunsState")]
    [InlineData("PobbEssolt", 1, "close 175")]
    [InlineData("PobbEssolt", 2, "close 350, left 350, behind 350, hidden 350")]
    [InlineData("PobbEssolt", 3, "close 700 stunsState, left 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("PobbEssolt", 10, "close 1050 OffsetAttackSpeedPerState slowed, left 1050 OffsetAttackSpeedPerState slowed, "
        + "behind 1050 OffsetAttackSpeedPerState slowed, hidden 1050 OffsetAttackSpeedPerState slowed")]
    [InlineData("Druffel", 1, "close 175")]
    [InlineData("Druffel", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("Druffel", 3, "close 700 stunsState, left 700 stunsState, behind 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("Druffel", 10, "close 1050 forceAttackState, ahead 1050 forceAttackState, hidden 1050 forceAttackState")]
    [InlineData("Morvain", 1, "close 175")]
    [InlineData("Morvain", 2, "close 350 OffsetAttackSpeedPerState, ahead 350 OffsetAttackSpeedPerState, hidden 350 OffsetAttackSpeedPerState")]
    [InlineData("Morvain", 3, "close 700, left 700, behind 700, hidden 700")]
    [InlineData("Morvain", 10, "close 1050, ahead 1050, hidden 1050, friend skiImmuneState")]
    [InlineData("Osvar", 1, "close 175")]
    [InlineData("Osvar", 2, "close osvarKissState, ahead osvarKissState")]
    [InlineData("TerrorBlade", 1, "close 175")]
    [InlineData("TerrorBlade", 2, "close 350 35 dotState, ahead 350 35 dotState, hidden 350 35 dotState")]
    [InlineData("TerrorBlade", 3, "close 700, ahead 700, hidden 700")]
    [InlineData("TerrorBlade", 10, "close 1050, ahead 1050, hidden 1050")]
    [InlineData("Viper", 1, "close 175")]
    [InlineData("Viper", 2, "close 350 forceAttackState, hidden 350 forceAttackState")]
    [InlineData("Viper", 3, "close 700 BlingdingState, left 700 BlingdingState, behind 700 BlingdingState, hidden 700 BlingdingState")]
    [InlineData("Viper", 10, "close 1050 damageIncreaseState, left 1050 damageIncreaseState, behind 1050 damageIncreaseState, hidden 1050 damageIncreaseState")]
    [InlineData("Warlock", 1, "close 175")]
    [InlineData("Warlock", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("Warlock", 3, "close 916 defenseState, ahead 916 defenseState, hidden 916 defenseState")]
    [InlineData("Warlock", 10, "close 1050 1050 1050, ahead 1050 1050 1050, hidden 1050 1050 1050")]
    [InlineData("WarsongChief", 1, "close 175")]
    [InlineData("WarsongChief", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("WarsongChief", 3, "close 700 defenseState, left 700 defenseState, behind 700 defenseState, hidden 700 defenseState")]
    [InlineData("WarsongChief", 10, "close 1050, left 1050, behind 1050, ahead 1050 1050")]
    [InlineData("WindRunner", 1, "close 175")]
    [InlineData("WindRunner", 2, "close 350 350 stunsState, hidden 350 stunsState")]
    [InlineData("WindRunner", 10, "close 1050 1050 1050 1050 slowed OffsetAttackSpeedPerState, left 1050 1050 1050 1050 slowed OffsetAttackSpeedPerState, "
        + "behind 1050 1050 1050 1050 slowed OffsetAttackSpeedPerState, ahead 1050 1050 1050 1050 slowed OffsetAttackSpeedPerState, "
        + "hidden 1050 1050 1050 1050 slowed OffsetAttackSpeedPerState, tower slowed OffsetAttackSpeedPerState")]
    [InlineData("WitchDoctor", 1, "close 175")]
    [InlineData("WitchDoctor", 2, "close 350 forceAttackState, ahead 350 forceAttackState, hidden 350 forceAttackState")]
    [InlineData("WitchDoctor", 3, "close 700 stunsState criticalRateState, ahead 700 stunsState criticalRateState, hidden 700 stunsState criticalRateState")]
    [InlineData("WitchDoctor", 10, "close 1050, ahead 1050, hidden 1050, friend dodgeState")]
    [InlineData("mon_01", 1, "close 175")]
    [InlineData("warlord", 1, "close 175")]
    [InlineData("warlord", 2, "close 350 stunsState, left 350 stunsState, behind 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("brute", 1, "close 175")]
    [InlineData("brute", 2, "close 350 stunsState, left 350 stunsState, behind 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("bear", 1, "close 175")]
    [InlineData("bear", 2, "close 350 stunsState, left 350 stunsState, ahead 350 stunsState, hidden 350 stunsState")]
    [InlineData("porter", 1, "close 175")]
    [InlineData("porter", 2, "close 350 stunsState, left 350 stunsState, behind 350 stunsState, ahead 350 stunsState, hidden 350 stunsState, friend 350 stunsState")]
    [InlineData("boar", 1, "close 175")]
    [InlineData("boar", 2, "close 350, ahead 350, hidden 350")]
    [InlineData("mon_nvgui", 1, "close 175")]
    [InlineData("mon_nvgui", 2, "close 350 slowdownState, left 350 slowdownState, ahead 350 slowdownState, hidden 350 slowdownState")]
    [InlineData("mon_nvgui", 3, "close 700, ahead 700, hidden 700")]
    public void SkillsHitWhomTheyReach(string model, int key, string expected)
    {
        // Sets the same range, effect range and percent for whatever model is tested, so the rows
        // depend on how a kit picks its targets and not on figures of its own. The passive is not
        // asked for here; tests that need it pass hasPassive.
        using var stage = new KitStage(model, static skill => (skill.Range, skill.EffectRange, skill.Percent) = (5, 3, 1));
        // These casts need a longer look, 2.6 instead of 1.5, or late hits and states would be
        // missing from the report. The pattern covers skills 2 and 3 of mon_nvgui and skill 10 of
        // the three heroes; skill 3 of Warlock, for example, keeps the short time.
        var isSlow = (model, key) is ("mon_nvgui", not 1) or ("QuiltraEaster" or "Warlock" or "WindRunner", 10);
        // Shortens one long state name so that the rows stay readable. Tests that skip this step
        // expect the full OffsetMoveSpeedPerState in their text. The other state names in the rows
        // are plain strings, so renaming a state type means editing the rows too.
        Assert.Equal(expected, stage.Cast(key, isSlow ? 2.6 : 1.5).Replace(nameof(OffsetMoveSpeedPerState), "slowed", StringComparison.Ordinal));
    }

    /// <summary>
    /// These rows tell what the caster ("kit") and "friend" gain: "+" is life won back, "shield"
    /// the strength of a shield, and the rest are state names. Hits on enemies are left out, which
    /// is why a skill can have a row here and another in the table of hits.
    /// </summary>
    [Theory]
    [InlineData("IvostDreskinTamsk", 2, "kit damageIncreaseState defenseState")]
    [InlineData("CorvishPaldraneMask", 2, "kit shield 70")]
    [InlineData("CorvishPaldraneMask", 10, "kit +1417")]
    [InlineData("Oltho_Verrit_red_mask", 3, "kit OffsetMoveSpeedPerState, friend OffsetMoveSpeedPerState")]
    [InlineData("StennickBrothersElder", 2, "kit defenseState")]
    [InlineData("ElsobeChristmas", 2, "friend +200000")]
    [InlineData("ElsobeChristmas", 10, "kit antiCriticalRate defenseState, friend antiCriticalRate")]
    [InlineData("ElsobeEaster", 2, "kit damageIncreaseState, friend damageIncreaseState")]
    [InlineData("ElsobeEaster", 3, "kit +200000, friend +300000")]
    [InlineData("ElsobeEaster", 10, "kit shield 200000, friend shield 200000")]
    [InlineData("VinskPelgrandChristmas", 3, "kit +1400, friend +1400")]
    [InlineData("VinskPelgrandChristmas", 10, "kit +2100 shield 200000, friend shield 200000")]
    [InlineData("VinskPelgrandValentine", 3, "kit OffsetAttackSpeedPerState OffsetMoveSpeedPerState")]
    [InlineData("CastovinYoung", 10, "kit defenseState")]
    [InlineData("GrellanBredlowHalf", 2, "kit shield 210")]
    [InlineData("GrellanBredlowHalf", 3, "kit OffsetAttackSpeedPerState")]
    [InlineData("Morphling", 10, "kit defenseState")]
    [InlineData("ElsobeValentine", 3, "kit +8000")]
    [InlineData("ElsobeValentine", 10, "kit AllImmuneState")]
    [InlineData("BrevaltRaskeltHolloween", 3, "kit +100000")]
    [InlineData("QuiltraEaster", 3, "kit criticalRateState")]
    [InlineData("QuiltraPaldraneValentine", 3, "kit damageIncreaseState")]
    [InlineData("QuiltraPaldraneValentine", 10, "kit criticalRateState")]
    [InlineData("Abaddon", 2, "kit +700")]
    [InlineData("Abaddon", 3, "friend reduceHeal")]
    [InlineData("Enchantress", 3, "kit damageIncreaseState defenseState")]
    [InlineData("Ogremagi", 2, "kit shield 200000")]
    [InlineData("Ogremagi", 3, "kit +200000")]
    [InlineData("Omniknight", 2, "kit defenseState")]
    [InlineData("Pudge", 10, "kit damageIncreaseState")]
    [InlineData("CentaurWarrunner", 2, "kit damageIncreaseState defenseState")]
    [InlineData("CentaurWarrunnerUpgrade", 10, "kit dodgeState")]
    [InlineData("LinaInverse", 3, "kit defenseState")]
    [InlineData("LinaInverse", 10, "kit criticalState")]
    [InlineData("Mirana", 3, "kit shield 200000, friend shield 200000")]
    [InlineData("Mirana", 10, "kit +200000, friend +200000")]
    [InlineData("Slardar", 10, "kit OffsetAttackSpeedPerState OffsetMoveSpeedPerState, friend OffsetAttackSpeedPerState OffsetMoveSpeedPerState")]
    [InlineData("Ursa", 3, "kit OffsetAttackSpeedPerState, friend OffsetAttackSpeedPerState")]
    [InlineData("BloodSeeker", 2, "kit OffsetAttackSpeedPerState OffsetMoveSpeedPerState damageIncreaseState")]
    [InlineData("Silencer", 10, "kit damageIncreaseState")]
    [InlineData("StormSpirit", 3, "kit criticalRateState, friend criticalRateState")]
    [InlineData("StormSpirit", 10, "kit resistDeathState, friend resistDeathState")]
    [InlineData("Sven", 3, "kit defenseState, friend defenseState")]
    [InlineData("Sven", 10, "kit damageIncreaseState")]
    [InlineData("TemplarAssassin", 10, "kit damageIncreaseState")]
    [InlineData("Warlock", 3, "kit damageIncreaseState")]
    [InlineData("WitchDoctor", 10, "kit dodgeState, friend dodgeState")]
    [InlineData("Druffel", 2, "kit +210")]
    [InlineData("Morvain", 10, "kit skiImmuneState, friend skiImmuneState")]
    public void SkillsHelpWhomTheyReach(string model, int key, string expected)
    {
        // Damage 4500 and EffectDamage 1000 are shares in ten-thousandths where a skill heals by
        // what it deals. The +1417 of CorvishPaldraneMask, for instance, equals 45 per cent of
        // three hits of 1050, which is 1417.5, without the fraction.
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.Damage, skill.EffectDamage) = (1, 4500, 1000));
        Assert.Equal(expected, stage.Help(key));
    }

    /// <summary>
    /// The same dash is broken off in two ways, by a stun (dies is false) or by death (dies is
    /// true), because a hero may leave a dash through either.
    /// </summary>
    [Theory]
    [InlineData("Chunli", 3, false)]
    [InlineData("Chunli", 3, true)]
    [InlineData("NessaroSollitChristmas", 3, true)]
    public void AStunnedOrFallenHeroDashesNoFurther(string model, int key, bool dies)
    {
        using var stage = new KitStage(model);
        var hero = (HeroKit)stage.Unit;
        hero.onSkillAttack(key, null);
        // A dash starts some time after the skill is ordered, so the clock is moved in steps of
        // 0.02 until it is under way, for two seconds at the longest.
        for (var i = 0; i < 100 && !hero.IsRushing; i++)
            stage.Arena.Advance(0.02);
        // Without this check the test would also pass for a hero who never began to dash, since
        // the last assertion only wants IsRushing to be false.
        Assert.True(hero.IsRushing);

        // Ten million is far more than the life of a unit here, and this kind of hit passes by
        // immunity, so the hero surely falls even if the skill protects him.
        if (dies)
            hero.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
        else
            hero.GetOrAdd<stunsState>().setState(1, 1, false);
        // Two more steps of the clock give the hero the chance to notice the stun or the death;
        // the dash need not stop within the call itself.
        stage.Arena.Advance(0.04);
        Assert.False(hero.IsRushing);
    }

    /// <summary>A state says nothing yet of whom it helps, how much and for how long.</summary>
    [Theory]
    [InlineData("Bexil", 2, "friend", "blows 1.2, rests 0.7")]
    [InlineData("Oltho_Verrit_red_mask", 3, "friend", "steps 1.2, attack 1.3")]
    [InlineData("TollumeYukata", 2, "close", "steps 0.8")]
    [InlineData("Salbrin_Yennet", 3, "close", "blows 0.8, taunted 3")]
    [InlineData("VinskPelgrandChristmas", 3, "friend", "blows 1.3, rests 0.8")]
    [InlineData("Jakiro", 3, "close", "attack 0.8, taunted 3")]
    [InlineData("QuiltraPaldrane_RabbitMask", 2, "close", "steps 0.8, blows 0.8")]
    [InlineData("QuiltraPaldrane_RabbitMask", 2, "friend", "blows 1.2, rests 0.7")]
    [InlineData("QuiltraPaldraneValentine", 10, "kit", "criticals +10000")]
    [InlineData("FrelmYukata", 10, "close", "attack 0.7, taunted 3")]
    [InlineData("CastovinYoung", 10, "close", "taunted 2")]
    [InlineData("Castovin_Owl", 10, "ahead", "moved 2, stunned 3")]
    [InlineData("GrellanBredlowHalf", 3, "ahead", "moved 3")]
    [InlineData("Wuddle", 3, "close", "moved 3")]
    [InlineData("PobbEssolt", 2, "close", "moved 2")]
    [InlineData("SollitAndDreskin", 2, "ahead", "moved 2, taunted 3")]
    [InlineData("Monkey", 3, "ahead", "moved 3")]
    [InlineData("Monkey", 2, "friend", "rests 0.8")]
    [InlineData("ElsobeEaster", 2, "friend", "attack 1.2")]
    public void SkillsMakeFriendsBetterAndEnemiesWorse(string model, int key, string who, string expected)
    {
        // The passive is switched on because some of the effects in the rows do not come from the
        // cast skill alone. Damage 3000 is a share of 30 per cent, seen for example as "attack
        // 1.3" for a friend and "attack 0.7" for an enemy.
        using var stage = new KitStage(model, static skill => (skill.Range, skill.Damage, skill.Percent) = (5, 3000, 1), hasPassive: true);
        // The caster is not looked up by name like the others, so "kit" is handled apart.
        var unit = who == "kit" ? stage.Unit : stage[who];
        // Time, place and critical rate must be noted before the cast, as the report below gives
        // them as differences. Read afterwards, the moves and gains would come out as nothing.
        var (start, place, criticals) = ((float)stage.Arena.Runtime.Clock.Time, unit.Object.Position, unit.Info.CriticalRate);
        stage.Cast(key);
        // Builds the report in a fixed order: factors first, then gains, distance and seconds.
        // Whatever did not change gives an empty string and is dropped, so a row lists just the
        // changes, such as "blows 0.8, taunted 3". A row with an unexpected extra effect fails.
        Assert.Equal(expected, string.Join(", ", ((string[])
        [
            Factor("steps", unit.Get<OffsetMoveSpeedPerState>()?.offsetPercent), Factor("blows", unit.Get<OffsetAttackSpeedPerState>()?.offsetPercent),
            Factor("attack", unit.Get<damageIncreaseState>()?.increasePer), Factor("rests", unit.Get<ArcaneAura>()?.mPercent),
            Number("criticals +", unit.Info.CriticalRate - criticals), Number("moved ", Vector3.Distance(place, unit.Object.Position)),
            Number("stunned ", Seconds<stunsState>()), Number("taunted ", Seconds<forceAttackState>()),
        ]).Where(static change => change.Length > 0)));

        // Reads StateTime as the moment on the clock when the state ends and takes off the time
        // before the cast. A missing state counts as ending at the start and gives 0. Rounding
        // down hides the delay before the hit: a stun of 3 seconds that lands after 0.4 ends at
        // 3.4 and is told as 3.
        float Seconds<T>()
            where T : StateBase => MathF.Floor((unit.Get<T>()?.StateTime ?? start) - start);

        // A missing state (null) and a factor of exactly 1 both mean no change and are left out.
        // The invariant culture keeps the decimal point, so the text is the same on machines that
        // write a comma.
        static string Factor(string name, float? factor) => factor is { } f and not 1 ? string.Create(CultureInfo.InvariantCulture, $"{name} {f:0.##}") : "";

        // Anything below a half counts as no change, which swallows small shifts of place and also
        // negative differences: a critical rate that fell would not be told. Larger values are
        // rounded to whole numbers, so a move of 2.96 reads "moved 3".
        static string Number(string name, float number) => number >= 0.5f ? string.Create(CultureInfo.InvariantCulture, $"{name}{number:0}") : "";
    }

    [Fact]
    public void DoomLetsHisFriendsLiveOnTheirHitsWhileHeLives()
    {
        // The figures explain the 230 below: half (5000 ten-thousandths) of Doom's own StealLife
        // of 400 is 200, and Damage adds 30.
        using var stage = new KitStage("Doom", static skill => (skill.EffectNumber, skill.Damage) = (5000, 30), hasPassive: true);
        stage.Unit.Info.StealLife = 400;
        // The passive works as time goes by and not through a cast, so the clock has to run before
        // the shares are read. The enemy beside him must have none.
        stage.Arena.Advance(11);
        Assert.Equal((230, 230, null), (Share(stage.Unit), Share(stage["friend"]), Share(stage["close"])));

        // Once Doom has fallen nothing renews the share, and after seven more seconds the friend
        // must have lost it.
        stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
        stage.Arena.Advance(7);
        Assert.Null(Share(stage["friend"]));

        // Gives null and not 0 when the state is missing, so "has no share" can be told from "has
        // a share of nothing".
        static int? Share(ActorBase unit) => unit.Get<stealLife>()?.StateEffect;
    }

    [Fact]
    public void HeroesOfTheFirstBattleTellWhenItsLessonsAreDone()
    {
        // One list serves both heroes, so the order of messages over the whole test can be
        // compared in one go.
        var told = new List<string>();
        foreach (var model in (string[])["Doom", "Chunli"])
        {
            using var stage = new KitStage(model);
            // The witness writes the calls it receives into the list and answers 1 for mBossStage.
            // It must be in place before the cast, or the message about the ultimate would be
            // lost.
            stage.Arena.Battle.GuideFight = Witness.Of<IGuideFight>(told, (nameof(IGuideFight.mBossStage), 1));
            stage.Cast(10);
            // Three blows of 300000, 100000 and 0 in a row. For Chunli they may bring just one
            // BossWounded between them, and for Doom none, so repeated wounds must not repeat the
            // message.
            foreach (var share in (float[])[0.3f, 0.1f, 0])
                stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, (int)(share * 1_000_000), false, false, 1, false);
            // The model's name closes its part of the list: what stands before "Doom" was told
            // during his round, and what stands between the two names during Chunli's.
            told.Add(model);
        }

        Assert.Equal(["TryCompleteStep(UltimateCast)", "Doom", "TryCompleteStep(BossWounded)", "Chunli"], told);
    }

    [Fact]
    public void ACriticalBlowOfChunliBreaksTheDefence()
    {
        // EffectNumber 4000 is the share of the defence that is broken, 40 per cent, and leaves
        // the 60 checked at the end.
        using var stage = new KitStage("Chunli", static skill => (skill.Percent, skill.EffectNumber) = (1, 4000), hasPassive: true);
        stage.Unit.mIsCriticalState = true;
        // The defence drops before the damage is reckoned. A critical blow on an unbroken defence
        // would be twice 175, or 350; the 436 shows that this same blow already gains from the
        // break.
        Assert.Equal("close 436 defenseState", stage.Cast(1));
        Assert.Equal(60, stage["close"].Info.PhysicsDefend);
    }

    [Theory]
    [InlineData(0, 1200, 10000)]
    [InlineData(1, 1200, 10300)]
    public void NessaroStrikesWellMoreOften(int percent, int rate, int damage)
    {
        // The critical rate grows by EffectNumber, 2000 ten-thousandths, so 1000 becomes 1200 in
        // both rows. Damage is simply added to the critical multiplier, 10000 to 10300, and only
        // when Percent is above zero.
        using var stage = new KitStage(
            "NessaroSollitChristmas", skill => (skill.Percent, skill.EffectNumber, skill.Damage) = (percent, 2000, 300), hasPassive: true);
        // The sheet gets a round rate, and HasGrown is cleared so that the next Init applies the
        // passive to it again. Without that, the growth would count as already done and the new
        // rate would stay 1000.
        var sheet = stage.Unit.Info;
        (sheet.CriticalRate, sheet.HasGrown) = (1000, false);
        stage.Unit.Init();
        // The second Init must change nothing. If the growth were applied again, the rate would go
        // beyond 1200 and the multiplier beyond 10300.
        stage.Unit.Init();
        Assert.Equal((rate, damage), (sheet.CriticalRate, sheet.CriticalMulti));
    }

    [Theory]
    [InlineData("Clinkz", 10, "close 1050, ahead 2100 OffsetMoveSpeedPerState")]
    [InlineData("Sniper", 2, "close 350 damageIncreaseState, left 350 damageIncreaseState, ahead 700 OffsetMoveSpeedPerState damageIncreaseState, hidden 350 damageIncreaseState")]
    public void TheyHitWorstWhoIsSlowed(string model, int key, string expected)
    {
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.EffectRange, skill.CastTime) = (1, 3, 0));
        // The slowness is put on before the cast, as the skill looks for it when it chooses whom
        // to hit hardest. That is also why the expected text lists the state on "ahead", although
        // the skill did not cause it. That unit takes double: 2100 against 1050, or 700 against
        // 350.
        stage["ahead"].GetOrAdd<OffsetMoveSpeedPerState>().setState(2000, 10, true, false, null, 0, "");
        Assert.Equal(expected, stage.Cast(key));
    }

    [Theory]
    [InlineData(1, "close 175 OffsetMoveSpeedPerState")]
    [InlineData(2, "close 350 OffsetMoveSpeedPerState, ahead 350 OffsetMoveSpeedPerState")]
    [InlineData(10, "close 1050 OffsetMoveSpeedPerState, ahead 1050 OffsetMoveSpeedPerState")]
    public void ArrowsOfClinkzMaySlow(int key, string expected)
    {
        // The passive makes the difference. In the table of hits the same model with Percent 1,
        // but without the passive, deals the same damage with skills 1 and 10 and slows nobody.
        using var stage = new KitStage("Clinkz", static skill => (skill.Range, skill.Percent) = (5, 1), hasPassive: true);
        Assert.Equal(expected, stage.Cast(key));
    }

    [Fact]
    public void TheFirstBlowAfterHerUltimateBreaksTheArmour()
    {
        // EffectDamage 4000 sets how much armour the blow breaks. The gain shows in the same blow,
        // 229 instead of 175.
        using var stage = new KitStage("LirreNostrelValentine", static skill => (skill.Percent, skill.EffectDamage) = (1, 4000));
        stage.Cast(10);
        Assert.Equal("close 229 defenseState", stage.Cast(1));
        // After three seconds a blow is back to 175 and the report bears no defenseState, so
        // neither the bonus nor the broken armour may linger.
        stage.Arena.Advance(3);
        Assert.Equal("close 175", stage.Cast(1));
    }

    [Theory]
    [InlineData(1, -1000, 1350)]
    [InlineData(0, null, 350)]
    public void WhomGorboStrikesDealsLessToEverybodyOrToHim(int mode, int? attack, int loss)
    {
        // The first entry of Params selects the mode, so the callback has to capture it and cannot
        // be static. Percent 10000 makes the passive certain to act.
        using var stage = new KitStage(
            "Ogremagi", skill => (skill.Percent, skill.ColdDown, skill.EffectNumber, skill.Params) = (10000, 20, 10, [mode, 0, 0, 0, 0, 0]), hasPassive: true);
        stage.Cast(1);
        // In mode 1 the enemy itself bears a state of -1000 that weakens what it deals to anybody.
        // In mode 0 it bears none, and the reduction lies with the hero instead.
        Assert.Equal(attack, stage["close"].Get<damageIncreaseNumState>()?.number);
        var life = stage.Unit.Info.Life;
        // The damage is handed over ready-made, so the enemy's own state no longer counts. Mode 1
        // therefore costs the full 1350, while in mode 0 the hero takes off 1000 and loses 350.
        stage.Unit.onHit(stage["close"], 1, true, 1350, false, false, 1, true);
        Assert.Equal(loss, life - stage.Unit.Info.Life);
    }

    [Fact]
    public void OnlyThoseWhomGorboHasJustStruckHaveBadLuck()
    {
        // A short EffectTime of 0.5 lets the first bad luck run out during the wait below, so
        // whatever is found afterwards must come from the second cast.
        using var stage = new KitStage("Ogremagi", static skill => (skill.Percent, skill.EffectTime, skill.Params) = (10000, 0.5f, [1, 0, 0, 0, 0, 0]), hasPassive: true);
        stage.Cast(2, 0.9);
        Assert.NotNull(stage["behind"].Get<damageIncreaseNumState>());
        // The first state must be gone and the units arranged anew before the second cast;
        // otherwise an old state on "behind" would be taken for a new one.
        stage.Arena.Advance(2);
        stage.Arrange();
        stage.Cast(3, 0.9);
        // In the table of hits skill 2 of this model reaches "behind" and skill 3 does not. The
        // passive must go by those struck last and not by everyone it has ever struck.
        Assert.Null(stage["behind"].Get<damageIncreaseNumState>());
    }

    [Fact]
    public void AHugDrawsEveryoneClose()
    {
        using var stage = new KitStage("Ogremagi");
        stage.Cast(10, 0.7);
        // The distance is read 0.7 into the skill, while the enemies are held. Both ends of the
        // range count, so a unit exactly 1.5 away still passes.
        Assert.All((string[])["close", "left", "behind"], name => Assert.InRange(Vector3.Distance(stage[name].Object.Position, stage.Unit.Object.Position), 0, 1.5f));
    }

    [Fact]
    public void AMissCallsBerroldAndHisFriendsToArms()
    {
        using var stage = new KitStage("Omniknight", hasPassive: true);
        stage.Unit.onDodgedHit(stage["close"]);
        // A second miss must not add to the first: the increase stays 1.2 for hero and friend and
        // does not become 1.44 or 1.4.
        stage.Unit.onDodgedHit(stage["close"]);
        Assert.Equal((1.2f, 1.2f), (stage.Unit.Get<damageIncreaseState>()!.increasePer, stage["friend"].Get<damageIncreaseState>()!.increasePer));
    }

    [Fact]
    public void HobbardHaulsEnemiesInAndLivesOnWhatHeDeals()
    {
        using var stage = new KitStage("Pudge", static skill => (skill.Damage, skill.EffectRange) = (10000, 6), hasPassive: true);
        // The aura wounds by the clock, without a cast. After 3.1 seconds the enemy must bear
        // reduceHeal and the friend must not.
        stage.Arena.Advance(3.1);
        Assert.NotNull(stage["close"].Get<reduceHeal>());
        Assert.Null(stage["friend"].Get<reduceHeal>());
        ((Pudge)stage.Unit).onHeroPassiveSkillTwo(stage["friend"].Object);
        // The direct call just above puts the same wound on the friend. Comparing both effects
        // shows that the aura and the direct call use the same strength.
        Assert.Equal(stage["close"].Get<reduceHeal>()!.StateEffect, stage["friend"].Get<reduceHeal>()!.StateEffect);
        (stage["close"].Object.Position, stage["left"].Object.Position) = (new(0, 0, 3.9f), new(-20, 0, 0));
        // The life is lowered first, since healing would not show on a hero at full life.
        stage.Unit.Info.Life = 1000;
        stage.Cast(2);
        // The enemy started at 3.9 and has been hauled nearer, but not into the hero himself.
        Assert.InRange(stage["close"].Object.Position.Z, 1, 3.1f);
        // With Damage at 10000 the hero wins back all that he deals. Skill 2 strikes "close" and
        // "hidden" for 350 each, so 1000 becomes 1700.
        Assert.Equal(1700, stage.Unit.Info.Life);

        // The hook has let go.
        stage["close"].Object.Position = new(0, 0, 5);
        // A hook that still held the enemy would move it from 5 within this time.
        stage.Arena.Advance(0.2);
        Assert.Equal(5, stage["close"].Object.Position.Z);
    }

    [Fact]
    public void HobbardWalksWhileHeWhirlsUntilTheSkillIsCutShort()
    {
        using var stage = new KitStage("Pudge");
        // This immunity comes from somewhere else than the skill. It is there to prove that ending
        // the skill takes back only what the skill itself gave.
        stage.Unit.GetOrAdd<stateImmuneState>().setState(9);
        stage.Cast(3, 0.6);
        Assert.True(stage.Unit.mIsSkillImmune);
        // Run is called again for every step of 0.02, as a player holding the stick would do. The
        // whole walk lasts 0.4 seconds.
        for (var step = 0; step < 20; step++)
        {
            stage.Unit.Run(Vector3.UnitX);
            stage.Arena.Advance(0.02);
        }

        Assert.InRange(stage.Unit.Object.Position.X, 0.5f, 3);
        stage.Unit.onCastEnd();
        // The trace keeps growing from the start of the stage, so its length is noted here and the
        // later check looks only at what was added after the skill ended.
        var before = stage.Arena.Trace.Count;
        stage.Arena.Advance(1);
        // What a friend gave him stays.
        Assert.True(stage.Unit is { mIsSkillImmune: false, mIsStateImmune: true, isSkillStateCanMove: false });
        Assert.DoesNotContain("kit hits close 700", stage.Arena.Trace.Skip(before));
    }

    [Fact]
    public void WhoeverHearsHerBringsHerUltimateCloser()
    {
        using var stage = new KitStage("QueenOfPain", static skill => skill.ColdDown = 20);
        // Puts the ultimate to rest first; without a running cooldown there would be nothing to
        // shorten.
        stage.Unit.setColddownTime(10);
        var ultimate = stage.Unit.SkillDict[10];
        var ready = ultimate.CurColdDown;
        stage.Cast(3);
        // CurColdDown is a moment on the clock and not a countdown, so the time spent on the cast
        // does not change it. The whole difference of 3 comes from the skill.
        Assert.Equal(ready - 3, ultimate.CurColdDown, 3);
    }

    [Fact]
    public void WhatHadChangedTheStrengthOfMorwickGoesOutWithTheLights()
    {
        using var stage = new KitStage("ShadowFiend");
        // A value set by hand imitates a changed strength. The ultimate must put the hero's own
        // 350 back, whatever stood there before.
        stage.Unit.Info.Damage = 999;
        stage.Cast(10);
        Assert.Equal(350, stage.Unit.Info.Damage);
    }

    [Fact]
    public void EveryFourthBlowOfMorwickIsHeavyAndAMissCountsForNothing()
    {
        // TargetNumber is the count of blows needed before the heavy one, and EffectNumber 10000
        // adds the full damage again, 175 to 350.
        using var stage = new KitStage("ShadowFiend", static skill => (skill.TargetNumber, skill.EffectNumber) = (3, 10000), hasPassive: true);
        List<string> blows = [];
        for (var blow = 1; blow <= 6; blow++)
        {
            // The fourth blow, which would be the heavy one, is made to miss, and the rate is set
            // back to 0 for the others. The empty report shows the miss, and the fifth blow is
            // heavy in its place, so a miss neither uses up the bonus nor moves the count on.
            stage["close"].Info.DodgeRate = blow == 4 ? 100_000 : 0;
            blows.Add(stage.Cast(1, 0.9));
        }

        Assert.Equal(["close 175", "close 175", "close 175", "", "close 350", "close 175"], blows);
    }

    [Fact]
    public void ACurseIsSetOffByTheNextHitAndASkillMakesThatOneHeavier()
    {
        using var stage = new KitStage(
            "VaeloDorvel_Blackshirt", static skill => (skill.Percent, skill.EffectNumber, skill.Damage) = (0, 1000, 500), hasPassive: true);
        // With Percent 0 the curse falls on "close" alone. The table of hits uses Percent 1, and
        // there the same skill curses all four whom it strikes.
        Assert.Equal("close 350 vaelodorvelCurse, left 350, behind 350, hidden 350", stage.Cast(2));
        // Two amounts: the curse goes off for 100000, a tenth (EffectNumber 1000) of a life of one
        // million, and the blow that set it off is raised by a tenth as well, 175 to 192. The
        // curse is then spent, so the next blow is a plain 175.
        Assert.Equal("close 100000 192", stage.Cast(1));
        Assert.Equal("close 175", stage.Cast(1));
        // Clears three of the neighbours away. With fewer enemies around, the blow gains 5 per
        // cent from Damage 500, and 175 becomes 183.
        foreach (var name in (string[])["left", "behind", "ahead"])
            stage[name].Object.Position = new(20, 0, 0);
        Assert.Equal("close 183", stage.Cast(1));
    }

    [Fact]
    public void EveryoneWhomHeDragsAlongMakesHisCriticalHitsHeavierForAWhile()
    {
        using var stage = new KitStage("VaeloDorvel_HalfTrummel", static skill => skill.TargetNumber = 3, hasPassive: true);
        stage.Cast(3);
        Assert.Equal(16000, stage.Unit.Info.CriticalMulti);
        // The bonus of 6000 must go away completely: the multiplier returns to 10000 exactly, with
        // nothing left to pile up over several casts.
        stage.Arena.Advance(3);
        Assert.Equal(10000, stage.Unit.Info.CriticalMulti);
    }

    [Fact]
    public void ThreeCheersBecomeShields()
    {
        // EffectTime 20 keeps the cheers alive over the whole chain of casts, so that they can add
        // up.
        using var stage = new KitStage("VaeloDorvel_Junior", static skill => (skill.EffectTime, skill.Damage) = (20, 1000));
        for (var cheers = 0; cheers < 3; cheers++)
        {
            stage.Cast(3, 0.5);
            // isColddown is true while a skill still rests, so this shows that the cheer has
            // really been used in this round.
            Assert.True(stage.Unit.isColddown(3));
            stage.Cast(2);
        }

        var friend = stage["friend"];
        // The cheers multiply: three times a tenth gives 1.1 × 1.1 × 1.1 = 1.331 and not 1.3. The
        // last argument compares to three decimals, because floats are not exact.
        Assert.Equal(1.331f, friend.Get<vaeloDorvelIncreaseState>()!.increasePer, 3);
        // The fourth use spends the cheers: it strikes enemies, takes the state away from the
        // friend and leaves a shield in its place.
        Assert.Equal("close 1061, hidden 1061", stage.Cast(3));
        Assert.Null(friend.Get<vaeloDorvelIncreaseState>());
        // A blow of 150000 that costs the friend no life proves the shield, as nothing else here
        // would stop it.
        friend.onHit(stage["close"], -1, false, 150_000, false, false, 1, true);
        Assert.Equal(friend.Info.MaxLife, friend.Info.Life);
    }

    [Fact]
    public void ThreeBlowsAfterASkillAreHeavierAndKeepWoundsOpen()
    {
        // Damage 10000 doubles the blows that follow a skill, and EffectTime 1 keeps the wound
        // short enough to be gone by the fourth blow.
        using var stage = new KitStage("UmbrinVoskellYoung", static skill => (skill.Damage, skill.EffectTime) = (10000, 1), hasPassive: true);
        stage.Cast(2);
        // The casts run one by one while the sequence is walked, in the order of the expected
        // texts. Each call changes the count of heavy blows left, so the order matters.
        Assert.Equal(
            ["close 350 reduceHeal", "close 350 reduceHeal", "close 350 reduceHeal", "close 175"],
            Enumerable.Range(0, 4).Select(_ => stage.Cast(1, 0.9)));
    }

    [Fact]
    public void EveryThirdHitOnTheSameEnemyStuns()
    {
        // TargetNumber 3 is the number of hits that set off the stun, and EffectNumber 10000 makes
        // the extra damage as large as a common blow, 175.
        using var stage = new KitStage(
            "UmbrinVoskellYukata", static skill => (skill.Percent, skill.TargetNumber, skill.EffectNumber) = (1, 3, 10000), hasPassive: true);
        stage.Cast(1);
        stage.Cast(1);
        // "close" has taken two blows before, so this hit is its third: it takes 175 more and is
        // stunned. The other two are hit for the first time and only get the mark that counts,
        // which shows that the count is kept for each enemy apart.
        Assert.Equal("close 350 175 UmbrinVoskellYukataState stunsState, ahead 350 UmbrinVoskellYukataState, hidden 350 UmbrinVoskellYukataState", stage.Cast(2));
    }

    [Fact]
    public void HisShotsMayStrikeTwice()
    {
        // Percent 10000 takes chance out of it, so the first shot surely strikes twice. The second
        // falls within the rest of 5 seconds and strikes once.
        using var stage = new KitStage("PravelGemmock", static skill => (skill.Percent, skill.ColdDown) = (10000, 5), hasPassive: true);
        Assert.Equal("close 175 175", stage.Cast(1));
        Assert.Equal("close 175", stage.Cast(1));
    }

    [Fact]
    public void TheWoundedAreHitWellAndAKillReadiesHerSlide()
    {
        using var stage = new KitStage("LirreNostrel_w", static skill => (skill.Percent, skill.EffectNumber, skill.ColdDown) = (1, 3000, 9), hasPassive: true);
        // One point below 30 per cent of a life of one million, which is the limit set by
        // EffectNumber 3000. At this life the blow counts as a critical one, 350 instead of 175.
        stage["close"].Info.Life = 299_999;
        Assert.Equal("close 350", stage.Cast(1));
        (stage["ahead"].Info.Life, stage["ahead"].Object.Position) = (500, new(0, 0, 7));
        stage.Cast(3);
        Assert.False(stage["ahead"].mIsAlive);
        // The slide itself made the kill and would otherwise rest for 9 seconds. False means that
        // it is ready again.
        Assert.False(stage.Unit.isColddown(3));
    }

    [Fact]
    public void TheShellOfNessaroTakesWhatItCanAndBurstsWhenItsTimeIsUp()
    {
        // EffectNumber 1000 makes a shell of a tenth of one million, so it can take 100000.
        using var stage = new KitStage("NessaroSollitEaster", static skill => (skill.EffectNumber, skill.EffectTime, skill.Percent) = (1000, 2.5f, 1));
        var life = stage.Unit.Info.Life;
        stage.Cast(3, 0.6);
        stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 60_000, false, false, 1, true);
        Assert.Equal(life, stage.Unit.Info.Life);
        // The blow of 60000 left the shell whole, so it has to burst by its time. Noting the
        // length of the trace first shows that the hit on "behind" comes from the burst and not
        // from the cast.
        var before = stage.Arena.Trace.Count;
        stage.Arena.Advance(3);
        Assert.Contains("kit hits behind 700", stage.Arena.Trace.Skip(before));

        stage.Cast(3, 0.6);
        // One point more than a full shell holds, so exactly 1 life is lost. It also shows that
        // the 40000 left over from the first shell were not carried into the second.
        stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 100_001, false, false, 1, true);
        Assert.Equal(life - 1, stage.Unit.Info.Life);
    }

    [Fact]
    public void NessaroWithTheRoseEndsTheWoundedAndHurtsThoseBesideThem()
    {
        using var stage = new KitStage("NessaroSollitValentine", static skill => (skill.Percent, skill.EffectNumber, skill.Damage) = (1, 3000, 5000));
        stage["close"].Info.Life = 1500;
        // The wounded one takes double, 2 × 1050, and falls. Those beside it take half of the
        // skill's 1050 (Damage 5000), which is 525. "left" is not reached by the skill itself and
        // takes only that, while "ahead" and "hidden" take both.
        Assert.Equal("close 2100, left 525, ahead 525 1050, hidden 525 1050", stage.Cast(10));
    }

    [Fact]
    public void TheRainOfNessaroHurtsAndHealsWhereAFriendStands()
    {
        using var stage = new KitStage("Nessaro");
        // Far below full life, so that healing can show.
        stage["friend"].Info.Life = 1000;
        stage.Cast(3, 5);
        // Three drops in five seconds must reach "behind" while the friend wins life in the same
        // rain.
        Assert.Equal(3, stage.Arena.Trace.Count(static line => line == "kit hits behind 700"));
        Assert.True(stage["friend"].Info.Life > 1000);
    }

    [Fact]
    public void SalbrinGuardsTheWeakestAndLaterEveryone()
    {
        // Damage serves as the star of the passive here: at 4 it guards only the one with the
        // least life, at 5 the hero too. The friend is made the weakest before the clock runs, as
        // the choice is made then.
        foreach (var (star, all) in ((int, bool)[])[(4, false), (5, true)])
        {
            using var stage = new KitStage("Salbrin_Yennet", skill => skill.Damage = star, hasPassive: true);
            stage["friend"].Info.Life = 1000;
            stage.Arena.Advance(1.2);
            Assert.NotNull(stage["friend"].Get<offSetDamageResistState>());
            Assert.Equal(all, stage.Unit.Get<offSetDamageResistState>() is not null);
        }
    }

    [Fact]
    public void VinskIsAStepBackAfterHisStrikeAndStillLooksAhead()
    {
        using var stage = new KitStage("VinskPelgrandChristmas");
        stage.Cast(2);
        Assert.InRange(stage.Unit.Object.Position.Z, -3.5f, -2.5f);
        // A leap backwards could be done by turning round and running, which would leave him
        // looking down the negative axis. The strike has to keep his face to the enemy.
        Assert.True(stage.Unit.Object.Forward.Z > 0.9f);
    }

    [Fact]
    public void WhileVinskDancesHisBlowsSweepAndHealHimOnce()
    {
        using var stage = new KitStage("VinskPelgrandValentine", static skill => (skill.Percent, skill.Damage, skill.EffectTime) = (1, 5000, 4));
        stage["ahead"].Object.Position = new(-0.8f, 0, 1.5f);
        stage.Cast(10);
        // Set after the dance has been cast, so that the healing measured below comes from the
        // blow alone.
        stage.Unit.Info.Life = 1000;
        Assert.Equal("close 210, ahead 210, tower 210", stage.Cast(1));
        // Each of the three takes 210, which is 175 and a fifth. Half of their sum of 630 (Damage
        // 5000) comes back as life, 315, in one go.
        Assert.Equal(1315, stage.Unit.Info.Life);
        stage.Arena.Advance(3);
        Assert.Equal("close 175", stage.Cast(1));
    }

    /// <summary>A dance makes the blow itself heavier, but not what those beside its target suffer.</summary>
    [Theory]
    [InlineData(0, "close 350 175, left 175, ahead 175, hidden 175")]
    [InlineData(3, "close 350 175 forbiddenHealState, left 175, ahead 175, hidden 175")]
    [InlineData(10, "close 420 175, left 175, ahead 175, hidden 175")]
    public void CriticalBlowsOfVinskHurtWhoeverStandsBesideTheTarget(int after, string expected)
    {
        // Only the ultimate, whose ID is 110, gets an EffectNumber. It lifts the critical blow by
        // a fifth, 350 to 420, while the neighbours still take half of the plain 350, which is 175
        // and not 210.
        using var stage = new KitStage(
            "VinskPelgrandValentine", static skill => (skill.Percent, skill.Damage, skill.EffectNumber) = (1, 5000, skill.ID == 110 ? 2000 : 0), hasPassive: true);
        // Takes the tower out of reach, so that it does not turn up in the report.
        stage["tower"].Object.Position = new(0, 0, -20);
        if (after > 0)
            stage.Cast(after);
        // Set after the optional first skill, so that the critical hit falls on the blow under
        // test and not on that skill.
        stage.Unit.mIsCriticalState = true;
        Assert.Equal(expected, stage.Cast(1));
    }

    [Fact]
    public void EverythingOfQuesselIsWorstForThePoisoned()
    {
        // The poison has to outlast the two casts that follow, hence 9 seconds. EffectNumber 5000
        // adds a half to hits on the poisoned: 350 becomes 525.
        using var stage = new KitStage("QuesselPelgrand", static skill => (skill.EffectTime, skill.EffectNumber) = (9, 5000), hasPassive: true);
        stage.Cast(3);
        // All five are poisoned, but only the two whom skill 2 reaches are hurt and stunned; the
        // rest merely still bear the poison.
        Assert.Equal("close 525 BloodPoison stunsState, left BloodPoison, behind BloodPoison, ahead BloodPoison, hidden 525 BloodPoison stunsState", stage.Cast(2));
        // Three times the usual 1050. Only the first unit's first hit is compared, and the blank
        // after the number keeps a longer one, such as 31500, from passing.
        Assert.StartsWith("close 3150 ", stage.Cast(10), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData("CastovinYoung")]
    [InlineData("Morphling")]
    public void WhoeverHitsThemBecomesSlow(string model)
    {
        using var stage = new KitStage(model, hasPassive: true);
        // The hero is the one being struck here: the state has to land on the attacker, both on
        // its steps and on its blows.
        stage.Unit.onHit(stage["close"], -1, false, 100, false, false, 1, true);
        Assert.Equal(0.8f, stage["close"].Get<OffsetMoveSpeedPerState>()!.offsetPercent, 3);
        Assert.Equal(0.8f, stage["close"].Get<OffsetAttackSpeedPerState>()!.offsetPercent, 3);
    }

    [Theory]
    [InlineData(0.1f, 0.4f)]
    [InlineData(0.3f, 0.75f)]
    public void EachEnemyNearMakesTheOwlTougherAndStrongerButNeverInvulnerable(float resistance, float tougher)
    {
        // At most three enemies count (TargetNumber). Each adds the hero's own resistance once
        // more and half of his amplification: 0.1 grows to 0.4 and the amplification of 0.1 to
        // 0.25. From 0.3 it would be 1.2, which is held at 0.75.
        using var stage = new KitStage("Castovin_Owl", static skill => (skill.TargetNumber, skill.EffectNumber, skill.EffectDamage) = (3, 10000, 5000), hasPassive: true);
        (stage.Unit.Info.DamageResist, stage.Unit.Info.RealDamageResist, stage.Unit.Info.DamageAmplify) = (resistance, resistance, 0.1f);
        // Init has to run after the sheet was changed, so that the passive starts from these
        // values.
        stage.Unit.Init();
        stage.Arena.Advance(0.1);
        Assert.Equal((tougher, 0.25f), (stage.Unit.Info.DamageResist, stage.Unit.Info.DamageAmplify));
        // A further state adds a half for 0.2 seconds: 0.4 becomes 0.6, while 0.75 must stay at
        // the limit although it would reach 1.125.
        stage.Unit.GetOrAdd<offSetDamageResistState>().setState(5000, 0.2f, null, 0, "");
        stage.Arena.Advance(0.1);
        Assert.Equal(MathF.Min(0.75f, 1.5f * tougher), stage.Unit.Info.DamageResist, 3);
        stage.Arena.Advance(0.2);
        // The added state has run out by now, and far from all enemies both values must return
        // exactly to where they began, with no trace of the limit or of rounding.
        stage.Unit.Object.Position = new(60, 0, 0);
        stage.Arena.Advance(0.1);
        Assert.Equal((resistance, 0.1f), (stage.Unit.Info.DamageResist, stage.Unit.Info.DamageAmplify));
    }

    [Fact]
    public void ForAWhileBlowsHealGrellan()
    {
        using var stage = new KitStage("GrellanBredlowHalf");
        stage.Cast(10);
        // Lowered after the cast, so that what follows is due to the blow and not to the skill.
        stage.Unit.Info.Life = 1000;
        // While the ultimate lasts, the whole damage turns into life: 1000 and 5000 make 6000.
        // Three seconds later a blow of 500 takes life again and leaves 5500.
        stage.Unit.onHit(stage["close"], -1, false, 5000, false, false, 1, true);
        Assert.Equal(6000, stage.Unit.Info.Life);
        stage.Arena.Advance(3);
        stage.Unit.onHit(stage["close"], -1, false, 500, false, false, 1, true);
        Assert.Equal(5500, stage.Unit.Info.Life);
    }

    [Theory]
    [InlineData("Morphling")]
    [InlineData("SandKing")]
    public void NobodyGetsHoldOfWhoeverFlowsOrDigs(string model)
    {
        using var stage = new KitStage(model);
        var unit = (HeroKit)stage.Unit;
        unit.onSkillAttack(2, null);
        // Steps on until the movement has begun, for two seconds at most, since the unit is out of
        // reach only from that moment.
        for (var i = 0; i < 100 && !unit.IsRushing; i++)
            stage.Arena.Advance(0.02);
        Assert.False(unit.CanAttach);
        // Ending the cast by force must make the unit reachable again, just as a normal end would;
        // otherwise an interrupted skill would leave it so for good.
        unit.onCastEnd();
        Assert.True(unit.CanAttach);
    }

    [Fact]
    public void EbbrinAndTollumeAreBetterTogether()
    {
        using var stage = new KitStage("EbbrinYukata", static skill => (skill.Damage, skill.EffectNumber) = (2000, 0), hasPassive: true);
        // Read before the partner is placed, because the bond raises the strength as soon as both
        // are near and the clock runs.
        var attack = stage.Unit.Info.Damage;
        var partner = stage.Arena.Place(
            "heroes/TollumeYukata", "partner", ActorType.AT_Friend, new(3, 0, 0), null, new Skill(201, 1, 5, 1), new Skill(202, 1, 5, 1), new Skill(203, 1, 5, 1),
            new Skill(204, 1, 5, 1) { EffectNumber = 1000 });
        stage.Arena.Advance(0.1);
        // Damage 2000 is a fifth more, written in whole numbers so that no float comes in: 350 × 6
        // / 5 = 420.
        Assert.Equal(attack * 6 / 5, stage.Unit.Info.Damage);

        partner.Info.Life = 100;
        stage.Arena.Advance(2);
        // A range and not a number, as the bond heals by the clock and the count of its pulses
        // within two seconds may vary.
        Assert.InRange(partner.Info.Life, 300, 500);
        // Out of reach the bond must end at once and give back exactly the old strength, not a
        // strength lowered by a fifth of the raised one.
        partner.Object.Position = new(40, 0, 0);
        stage.Arena.Advance(0.1);
        Assert.Equal(attack, stage.Unit.Info.Damage);
    }

    /// <param name="jumps">So few that the light is back when she falls, or so many that it still flies when her body goes.</param>
    [Theory]
    [InlineData(3, "kit friend other")]
    [InlineData(100, "kit friend other friend other")]
    public void TheLightOfEbbrinGoesFromFriendToFriendInEachOfHerLives(int jumps, string way)
    {
        using var stage = new KitStage("Ebbrin_Crandel", skill => (skill.TargetNumber, skill.EffectNumber) = (jumps, 10000));
        // The second friend has one point of life out of a million, so there is somebody else
        // worth healing besides "friend".
        stage.Arena.Dummy("other", ActorType.AT_Friend, new(0, 0, -5), static card => (card.Life, card.CurLife) = (1_000_000, 1));
        // The second round repeats everything after a death, to show that a light still under way
        // in the first life neither blocks nor joins that of the second.
        for (var life = 0; life < 2; life++)
        {
            // Without emptying the record, the heals of the first life would be counted again in
            // the second.
            stage.Arena.Deeds.Clear();
            (stage["friend"].Info.Life, stage.Unit.Info.Life) = (1000, 1000);
            stage.Cast(10, 4);
            // With 100 jumps the light would go on healing, so only the first five are compared.
            // With 3 jumps there are three in all, and a fourth would fail the test.
            var heals = stage.Arena.Deeds.Where(static d => d.Kind == DeedKind.Heals).Take(5);
            Assert.Equal(way.Split(' ').Select(static name => $"{name} 350"), heals.Select(static d => $"{d.Target!.Object.Name} {d.Amount}"));
            // Kill, wait and place again belong in this order: the five seconds let the body go,
            // and with many jumps the light is still flying at that time.
            DungeonStage.Kill(stage.Unit);
            stage.Arena.Advance(5);
            stage.PlaceAgain();
        }
    }

    [Fact]
    public void BlowsOnTheShellOfTheSandKingGiveHimLifeUntilItBursts()
    {
        // Only skill 3, whose ID is 103, gets the 2500, the quarter of a blow that is turned into
        // life. The other skills get a harmless 1.
        using var stage = new KitStage("SandKing", static skill => skill.EffectNumber = skill.ID == 103 ? 2500 : 1);
        var king = stage.Unit;
        // Half of the full life leaves room both to gain and to lose.
        king.Info.Life = 500_000;
        stage.Cast(3, 0.8);
        // The enemy is made to strike the shell, so its target must bear a Shield that belongs to
        // the friendly side.
        Assert.True(stage["close"].ForceAttackTarget!.Get<Shield>() is { mType: ActorType.AT_Friend });
        king.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
        // A blow on the shell counts like a blow on the king: each 1000 gives 250, so after both
        // he stands at 500500. While it lasts he creeps at 0.5.
        stage["close"].ForceAttackTarget!.Get<Shield>()!.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
        Assert.Equal((500_500, 0.5f), (king.Info.Life, king.Info.MoveSpeed));

        stage.Arena.Advance(3.2);
        // After the burst a blow hurts again, 500500 to 499500, the speed is back at 4, and the
        // enemy is no longer bound to a target.
        king.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
        Assert.Equal((499_500, 4, true, null), (king.Info.Life, king.Info.MoveSpeed, king.IsNoAttackAction(), stage["close"].ForceAttackTarget));
    }

    [Theory]
    [InlineData(0, 2, "")]
    [InlineData(1, 2, "100000")]
    [InlineData(0, 10, "100000")]
    public void SkillsOfTheSandKingShieldHisFriends(int percent, int key, string shields)
    {
        // Skill 2 shields only once Percent is above zero, and skill 10 does so even at 0. The
        // strength is a tenth (1000) of a million.
        using var stage = new KitStage("SandKing", skill => (skill.Percent, skill.EffectNumber) = (percent, 1000), hasPassive: true);
        stage.Cast(key);
        Assert.Equal(shields, string.Join(' ', KitStage.ShieldsOf(stage["friend"])));
        // The shield is for friends; the caster must not get one himself.
        Assert.Empty(KitStage.ShieldsOf(stage.Unit));
    }

    [Fact]
    public void WoundsSpreadOnceAnybodyBleedsAndComeAtOnceInTheEnd()
    {
        using var stage = new KitStage("TerrorBlade", static skill => (skill.EffectTime, skill.EffectNumber) = (5, 10000));
        // Out of reach of skill 2, so that "ahead" is the only one of the three without a wound
        // when skill 3 comes.
        stage["ahead"].Object.Position = new(0, 0, 9);
        stage.Cast(2);
        stage["ahead"].Object.Position = new(0, 0, 4.5f);
        // The old wound ticks for 175 on "close" and "hidden" before the hit. "ahead" has no such
        // first amount, yet it bears a dotState afterwards, so the wounds have spread to it.
        Assert.Equal("close 175 700 175 dotState, ahead 700 175 dotState, hidden 175 700 175 dotState", stage.Cast(3));
        Assert.NotNull(stage.Unit.Get<criticalRateState>());
        // What was left of the wound comes at once, 700 or four ticks of 175, after the hit of
        // 1050. No dotState remains in the text, so nothing may tick on.
        Assert.Equal("close 175 1050 700, ahead 175 1050 700, hidden 175 1050 700", stage.Cast(10));
    }

    [Fact]
    public void CriticalBlowsOfTerrorBladeLeaveWounds()
    {
        using var stage = new KitStage("TerrorBlade", static skill => skill.Damage = 500, hasPassive: true);
        // The passive raises the critical rate by its Damage of 500 as soon as the stage stands.
        Assert.Equal(500, stage.Unit.Info.CriticalRate);
        stage.Unit.mIsCriticalState = true;
        // The critical blow deals 350 and its wound ticks for a tenth of that, 35.
        Assert.Equal("close 350 35 35 dotState", stage.Cast(1));
    }

    [Fact]
    public void ShieldsOfEbbrinStunWhoeverStandsNearWhenTheyEnd()
    {
        // Percent 10000 makes the shield certain, and with a rest of 20 seconds no second one is
        // due within the 11.3 seconds that the test lasts.
        using var stage = new KitStage(
            "Ebbrin_Crandel",
            static skill => (skill.Percent, skill.EffectRange, skill.EffectDamage, skill.ColdDown, skill.Params) = (10000, 4, 60, 20, [1, 2, 0, 0, 0, 0]),
            hasPassive: true);
        stage.Arena.Advance(8.1);
        Assert.NotEmpty(KitStage.ShieldsOf(stage["friend"]));
        stage.Arena.Advance(3.2);
        Assert.Empty(KitStage.ShieldsOf(stage["friend"]));
        // The stun comes from the end of the shield, so it may be looked for only after the shield
        // has gone.
        Assert.NotNull(stage["behind"].Get<stunsState>());
    }

    [Fact]
    public void WhatSilencerDoesWellLetsHisFriendsActSooner()
    {
        using var stage = new KitStage("Silencer", static skill => (skill.Percent, skill.EffectNumber, skill.ColdDown) = (1, 3, 10), hasPassive: true);
        // A skill in the friend's hands whose rest ends at 100 on the clock. As this is a moment
        // and not a countdown, only the passive can change it, and every change shows in full.
        var resting = new Skill(7, 1, 1, 1) { CurColdDown = 100 };
        stage["friend"].SkillDict[2] = resting;
        stage.Cast(3);
        Assert.Equal(97, resting.CurColdDown);

        // Once in a while is enough.
        stage.Unit.mIsCriticalState = true;
        // The critical blow comes while the passive itself still rests, so the friend gains
        // nothing and the value stays 97.
        stage.Cast(1);
        Assert.Equal(97, resting.CurColdDown);
        stage.Arena.Advance(10);
        // The critical state is asked for again before this blow, which comes after the ten
        // seconds of rest and takes another 3 off, 97 to 94.
        stage.Unit.mIsCriticalState = true;
        stage.Cast(1);
        Assert.Equal(94, resting.CurColdDown);
        stage.Arena.Advance(10);
        stage.Cast(3);
        Assert.Equal(91, resting.CurColdDown);
    }

    [Theory]
    [InlineData(false, 1.5f)]
    [InlineData(true, 2)]
    public void EveryEnemyWhomHeSilencesMakesSilencerStrongerAndCriticalHitsTwice(bool isCritical, float factor)
    {
        using var stage = new KitStage("Silencer", static skill => (skill.Percent, skill.EffectNumber) = (1, 1000));
        stage.Unit.mIsCriticalState = isCritical;
        stage.Cast(10);
        // The ultimate reaches five enemies, and each adds a tenth (EffectNumber 1000): 1 + 5 ×
        // 0.1 = 1.5. A critical cast counts them twice, 1 + 5 × 0.2 = 2.
        Assert.Equal(factor, stage.Unit.Get<damageIncreaseState>()!.increasePer, 3);
    }

    [Fact]
    public void SilencerStepsBackAndEndsTheBadlyHurt()
    {
        using var stage = new KitStage("Silencer", static skill => (skill.Percent, skill.EffectNumber) = (1, 3000));
        stage["close"].Info.Life = 299_999;
        // One point under 30 per cent of a million, "close" takes 1400, eight times the 175 that
        // the healthy ones take.
        Assert.Equal("close 1400, ahead 175, hidden 175", stage.Cast(3));
        stage.Cast(2);
        Assert.InRange(stage.Unit.Object.Position.Z, -3, -1.5f);
    }

    [Fact]
    public void TheSecondFieldOfSplintersEndsTheFirst()
    {
        using var stage = new KitStage("Sniper", static skill => (skill.Range, skill.EffectRange, skill.CastTime) = (5, 3, 4));
        var sniper = (Sniper)stage.Unit;
        // The field is started directly and not by a cast, so that two of them can overlap: the
        // second begins 1.1 seconds into the four of the first.
        sniper.onSharpnel();
        stage.Arena.Advance(1.1);
        sniper.onSharpnel();
        var before = stage.Arena.Trace.Count;
        stage.Arena.Advance(6);
        // The mark was taken after the second call, so a blow struck within that call lies before
        // it, and one is added for it. Eight is the count for one field alone; if the first went
        // on, there would be more.
        Assert.Equal(8, stage.Arena.Trace.Skip(before).Count(static line => line == "kit hits ahead 350") + 1);
    }

    [Fact]
    public void StormSpiritDrawsEnemiesInAndSavesEachFriendOnce()
    {
        using var stage = new KitStage("StormSpirit", static skill => skill.Damage = 3000, hasPassive: true);
        // Gives the enemy a helpful state, half again as strong for 60 seconds. The skill has to
        // strip it, as it would not run out by itself during the test.
        stage["ahead"].GetOrAdd<damageIncreaseState>().setState(1, 60, 5000, false, true, false);
        stage.Cast(3);
        Assert.True(stage["ahead"].Object.Position.Z < 2);
        // Either no state at all or a factor of 1 passes; what counts is that the enemy is no
        // stronger than before.
        Assert.Equal(1, stage["ahead"].Get<damageIncreaseState>()?.increasePer ?? 1);

        stage.Cast(10);
        var friend = stage["friend"];
        friend.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
        // The deadly blow leaves the friend 30 per cent (Damage 3000) of a million.
        Assert.Equal(300_000, friend.Info.Life);
        stage.Arena.Advance(6);
        stage.Cast(10);
        // The ultimate has been cast anew, but this friend has been saved once already, so the
        // second deadly blow kills.
        friend.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
        Assert.False(friend.mIsAlive);
    }

    /// <summary>It strikes twice, but its time runs from the first of the two.</summary>
    [Fact]
    public void StormSpiritSlowsOnceACast()
    {
        using var stage = new KitStage("StormSpirit", static skill => skill.EffectTime = 1);
        stage.Unit.onSkillAttack(2, null);
        var slowFrames = 0;
        for (var frame = 0; frame < 90; frame++)
        {
            // Moves on by a single frame, so that the frames on which the enemy is slowed can be
            // counted.
            stage.Arena.Runtime.Advance();
            slowFrames += stage["close"].Get<OffsetMoveSpeedPerState>() is null ? 0 : 1;
        }

        // One second of slowness is about thirty frames. If the second strike started the time
        // afresh, the count would grow by the gap between the two strikes.
        Assert.InRange(slowFrames, 29, 32);
    }

    [Fact]
    public void SvenGainsSpeedWhenHeHitsWell()
    {
        using var stage = new KitStage("Sven", static skill => (skill.Damage, skill.EffectNumber) = (3000, 2000), hasPassive: true);
        stage.Cast(3);
        // Skill 3 must not start the bonus; only a strong hit does. Skill 2 gives one: in the
        // table of hits it deals 700 where skill 2 of other heroes deals 350.
        Assert.Null(stage.Unit.Get<OffsetAttackSpeedPerState>());
        stage.Cast(2);
        Assert.Equal(1.3f, stage.Unit.Get<OffsetAttackSpeedPerState>()!.offsetPercent, 3);
        Assert.Equal(1.2f, stage.Unit.Get<OffsetMoveSpeedPerState>()!.offsetPercent, 3);
    }

    /// <summary>And it stays lit for the whole time of the second one.</summary>
    [Fact]
    public void TheAttackButtonGlowsWhileSvenIsStronger()
    {
        using var stage = new KitStage("Sven");
        var told = new List<string>();
        // The fight screen is reached through the shared GameManager, so the witness has to be set
        // there, before the first cast.
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(told);
        stage.Cast(10, 2);
        // Cast while the first strength still runs. The end of the first must not put the light
        // out, which is why no "False" stands between the casts in the list.
        stage.Cast(10, 2);
        stage.Unit.SetEffectOnChangeHero();
        stage.Arena.Advance(3);
        stage.Unit.SetEffectOnChangeHero();
        // Takes what stands between the brackets, so "SetCommBtnEffectObj(True)" becomes "True".
        // The third True comes from changing heroes while he is still strong, and the False from
        // doing so after it has ended.
        Assert.Equal(
            ["True", "True", "True", "False"],
            told.Where(static line => line.StartsWith("SetCommBtnEffectObj", StringComparison.Ordinal)).Select(static line => line.Split('(', ')')[1]));
    }

    [Fact]
    public void SpellsPassThroughHerAsOftenAsSheSaidAndBlowsDoNot()
    {
        using var stage = new KitStage("TemplarAssassin", hasPassive: true);
        var her = stage.Unit;
        stage.Cast(10);
        // The friend gets a shield in the common sense, but she herself gets none: her protection
        // lets spells pass and does not soak up damage.
        Assert.Equal([200_000], KitStage.ShieldsOf(stage["friend"]));
        Assert.Empty(KitStage.ShieldsOf(her));
        var lost = new List<int>();
        // The order is the test: a spell passes, a blow hurts, and the next spell still passes, so
        // the blow used nothing up. Two spells are let through in all, and the third costs 1000.
        foreach (var isSpell in (bool[])[true, false, true, true])
        {
            var life = her.Info.Life;
            if (isSpell)
                her.onHit(stage["close"], 7, true, 1000, false, false, 1, true);
            else
                her.onHit(stage["close"], -1, false, 1000, false, false, 1, true, true, false, false);
            lost.Add(life - her.Info.Life);
        }

        Assert.Equal([0, 1000, 0, 1000], lost);

        stage.Cast(10);
        Assert.True(her.Object.Find("mirror")!.IsActive);
        // The mirror must go out also when the states are wiped away, and not only when the spells
        // are used up.
        her.removeAllState();
        Assert.False(her.Object.Find("mirror")!.IsActive);
    }

    [Fact]
    public void WinterQuiltraHurtsTheSlowAndOneCampMostAndAKillSpursHerOn()
    {
        using var stage = new KitStage(
            "QuiltraChristmas", static skill => (skill.Percent, skill.TargetNumber, skill.EffectNumber, skill.EffectTime) = (1, 3, 1000, 1), hasPassive: true);
        stage["close"].GetOrAdd<OffsetMoveSpeedPerState>().setState(2000, 10, true, false, null, 0, "");
        // Another camp than the rest, so that the bonus against this camp shows on one unit only.
        stage["left"].mCardCampType = Card.CampType.CT_3;
        var rate = stage.Unit.Info.CriticalRate;
        // "close" takes three times 1050 because it is slowed, and "left" a tenth more, 1155,
        // because of its camp. Nobody falls, so the critical rate must not have moved.
        Assert.Equal("close 3150 OffsetMoveSpeedPerState, left 1155, behind 1050, ahead 1050, hidden 1050", stage.Cast(10));
        Assert.Equal(rate, stage.Unit.Info.CriticalRate);

        stage.Arena.Advance(3);
        (stage["ahead"].Info.Life, stage["behind"].Info.Life) = (10, 10);
        // Two enemies with 10 life fall. The rate is read after 0.8 already, as the bonus lasts
        // only for an EffectTime of 1.
        stage.Cast(10, 0.8);
        Assert.Equal(rate + 1000, stage.Unit.Info.CriticalRate);
    }

    [Theory]
    [InlineData("QuiltraEaster", 1, 1, "close 350 stunsState")]
    [InlineData("QuiltraEaster", 1, 0, "close 350")]
    [InlineData("QuiltraPaldraneValentine", 1, 1, "close 350 stunsState")]
    [InlineData("QuiltraChristmas", 3, 1, "close 1400 700 dotState OffsetMoveSpeedPerState")]
    [InlineData("QuiltraChristmas", 3, 0, "close 700 OffsetMoveSpeedPerState")]
    public void CriticalHitsDoMoreOnceTheSkillHasGrown(string model, int key, int percent, string expected)
    {
        // Percent stands for the growth of the skill and differs from row to row, so the callback
        // captures it.
        using var stage = new KitStage(model, skill => skill.Percent = percent, hasPassive: true);
        stage.Unit.mIsCriticalState = true;
        // Only the part about "close" is compared, since the skill may also strike others, whose
        // hits do not matter here. Grown, skill 3 of QuiltraChristmas deals a doubled 1400 and
        // then wounds for 700.
        Assert.StartsWith(expected, stage.Cast(key), StringComparison.Ordinal);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void TheWallOfFrelmTakesBlowsAndBurstsHoweverItEnds(int percent)
    {
        // Damage 1000 makes a wall of a tenth of one million, so it holds 100000.
        using var stage = new KitStage("FrelmYukata", skill => (skill.Damage, skill.EffectNumber, skill.Percent) = (1000, 1.5f, percent));
        var life = stage.Unit.Info.Life;
        stage.Cast(3, 0.6);
        // The losses are totals since the start. The first blow leaves 60000 of the wall; the
        // second, of 70000, breaks it and 10000 come through.
        foreach (var (damage, lost) in ((int, int)[])[(40_000, 0), (70_000, 10_000)])
        {
            stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, damage, false, false, 1, true);
            Assert.Equal(life - lost, stage.Unit.Info.Life);
        }

        // The broken wall bursts at once: "behind" loses 700 and is stunned only if Percent is
        // above zero.
        Assert.Equal((999_300, percent > 0), Burst());
        stage.Arena.Advance(2);
        stage.Arrange();
        stage.Cast(3, 0.6);
        // The new wall stands, so the life is still that of the first burst, and the first stun
        // has passed. Both must be so, or the next check could not tell a new burst from the old
        // one.
        Assert.Equal((999_300, false), Burst());
        stage.Arena.Advance(3);
        // Left alone, the wall bursts when its time is up, for the same 700 and with the same
        // stun.
        Assert.Equal((998_600, percent > 0), Burst());

        (int Life, bool IsStunned) Burst() => (stage["behind"].Info.Life, stage["behind"].IsStunsState);
    }

    [Fact]
    public void FrelmStandsUpOnceFromADeadlyBlow()
    {
        using var stage = new KitStage("FrelmYukata", static skill => (skill.Damage, skill.Percent, skill.ColdDown) = (1000, 1, 60), hasPassive: true);
        // Far more than the full life, past any immunity, so only the passive can keep him alive.
        void Kill() => stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
        Kill();
        // He stands up with a single point of life behind a shield of a tenth of his full life.
        // Single also fails if there were two shields.
        Assert.Equal((1, stage.Unit.Info.MaxLife / 10), (stage.Unit.Info.Life, KitStage.ShieldsOf(stage.Unit).Single()));
        stage.Arena.Advance(4);
        // The passive rests for 60 seconds and only four have passed, so this blow kills.
        Kill();
        Assert.False(stage.Unit.mIsAlive);
    }

    [Fact]
    public void TheRideOfTheStaffEndsBeforeABarrierAndStrikesThoseAheadOnceMore()
    {
        using var stage = new KitStage("Monkey");
        // Placed far ahead, so that the ride itself does not carry him to this enemy.
        stage["ahead"].Object.Position = new(0, 0, 7);
        Assert.Equal("close 700, left 700, behind 700, ahead 700, hidden 700", stage.Cast(3));
        // He stops at about 4, although the enemy at 7 was struck as well: the last strike reaches
        // further than the ride.
        Assert.InRange(stage.Unit.Object.Position.Z, 3.5f, 4.5f);
    }
}

namespace World;

/// <summary>What players do that somebody counts: events, achievements, the tasks of the day.</summary>
public enum Deed
{
    /// <summary>The days on which the player was here.</summary>
    Days,
    SecondsHere,
    GoldSpent,
    DiamondsSpent,
    VitalitySpent,
    VitalityBought,
    /// <summary>For diamonds or their tickets.</summary>
    HeroDraws,
    EquipDraws,
    SkillLessons,

    /// <summary>Victories in stages of the campaign, sweeps among them.</summary>
    Stages,
    Trials,
    ArenaFights,
    Plunders,
    BossFights,
    DeathMatches,
    Sieges,
    LiveBattles,
    HardStages,
    TowerStages,
    CrusadeLevels,
    ArenaVictories,
    SummitFights,
    SummitVictories,
    DeathMatchVictories,
    GoldBought,
    GoldHeroDraws,
    GoldEquipDraws,
    Purchases,
    EquipmentMade,
    EquipmentEnhanced,
    EquipmentRefined,
    ArtifactsMade,
    ArtifactsEnhanced,
    GemsEnhanced,
    GemStars,
    Donations,
    LairFights,
    MinesEmptied,
    StaminaGifts,
    WorldMessages,

    /// <summary>Points for tasks of the day.</summary>
    ActivityPoints,

    /// <summary>What was claimed and bought in the events of a festival.</summary>
    FestivalGifts
}

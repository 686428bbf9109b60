/*
 * Holds what the event's types share: the number of goal values that Task allocates and sends, and
 * the display text for a technology type.
 */
namespace ClientCore;

/// <summary>The event in which heroes search a city.</summary>
public static partial class VesmarSearch
{
    /// <summary>The number of goal values of a task.</summary>
    public const int TASK_VALUE_NUM = 3;

    /// <summary>
    /// Camp 0 is shown as "Non-Sprellin" and the other camps by name, so TT_CampType_2_Resist gives
    /// "Tamberl Damage Reduction". A value without an arm of its own falls to the last one instead
    /// of throwing, so a new member needs its text added here.
    /// </summary>
    public static string getTypeString(TechnologyType tType) => tType switch
    {
        TechnologyType.TT_Critical => "Crit",
        TechnologyType.TT_Dodge => "Dodge",
        TechnologyType.TT_Hit => "Hit",
        TechnologyType.TT_CampType_0_Amplify => "Non-Sprellin Damage",
        TechnologyType.TT_CampType_1_Amplify => "Selvane Damage",
        TechnologyType.TT_CampType_2_Amplify => "Tamberl Damage",
        TechnologyType.TT_CampType_3_Amplify => "Pyrrin Damage",
        TechnologyType.TT_CampType_4_Amplify => "Wendrace Damage",
        TechnologyType.TT_CampType_0_Resist => "Non-Sprellin Damage Reduction",
        TechnologyType.TT_CampType_1_Resist => "Selvane Damage Reduction",
        TechnologyType.TT_CampType_2_Resist => "Tamberl Damage Reduction",
        TechnologyType.TT_CampType_3_Resist => "Pyrrin Damage Reduction",
        TechnologyType.TT_CampType_4_Resist => "Wendrace Damage Reduction",
        _ => "",
    };
}

/*
 * Numbers three general improvements, then damage for camps 0 to 4 from 3 and resistance for the
 * same camps from 8, so a camp's resistance is its damage value plus 5.
 */
namespace ClientCore;

public static partial class VesmarSearch
{
    /// <summary>What a technology improves.</summary>
    public enum TechnologyType
    {
        TT_Critical = 0,
        TT_Dodge = 1,
        TT_Hit = 2,
        TT_CampType_0_Amplify = 3,
        TT_CampType_1_Amplify = 4,
        TT_CampType_2_Amplify = 5,
        TT_CampType_3_Amplify = 6,
        TT_CampType_4_Amplify = 7,
        TT_CampType_0_Resist = 8,
        TT_CampType_1_Resist = 9,
        TT_CampType_2_Resist = 10,
        TT_CampType_3_Resist = 11,
        TT_CampType_4_Resist = 12,
    }
}

namespace Game;

/// <summary>The order of a list of equipment.</summary>
public enum EquipSortType
{
    EST_Unknown = -1,

    /// <summary>What heroes wear first.</summary>
    EST_Hero = 0,
    EST_Level = 1,
    EST_Quality = 2,
}

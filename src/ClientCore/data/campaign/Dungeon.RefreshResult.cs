namespace ClientCore;

public partial class Dungeon
{
    /// <summary>The answer to buying back a dungeon's attempts of the day.</summary>
    public enum RefreshResult
    {
        RR_Failed = 0,
        RR_Ok = 1,
        RR_NoEnoughNum = 2,
        RR_NoEnoughGems = 3,
        RR_NotRequired = 4,
    }
}

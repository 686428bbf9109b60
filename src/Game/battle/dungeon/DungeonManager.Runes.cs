namespace Game;

// What runes are called and do.
public sealed partial class DungeonManager
{
    public static string GetRuneNameByType(RuneType runeType) => runeType switch
    {
        RuneType.RT_Attack => "Attack Boost",
        RuneType.RT_Defence => "Defense Boost",
        RuneType.RT_Recover => "HP Capsule",
        RuneType.RT_Speed => "Speed Shoes",
        RuneType.RT_StateImmune => "Immune Shield",
        _ => "",
    };

    /// <param name="IsTower">On maps with towers.</param>
    public static string GetRuneDesByType(bool IsTower, RuneType runeType)
    {
        foreach (var rune in Global.runeSet.RuneDic.Values)
        {
            if ((int)rune.Type == (int)runeType)
                return IsTower ? rune.TowerRuneDes : rune.NorDungeonRuneDes;
        }

        return "";
    }
}

/*
 * Holds one row of the rune table, read by column position and unchangeable afterwards. RuneSet
 * builds a Rune for each row and keys it by Id.
 */
namespace ClientCore;

/// <summary>A power-up that lies on a map.</summary>
public sealed class Rune
{
    public Rune()
    {
    }

    /// <summary>
    /// Columns 0 to 10 are fetched by number, so a column inserted into the table shifts every
    /// property behind it.
    /// </summary>
    public Rune(TabFile table, int row)
    {
        Id = table.getInteger(row, 0);
        // The cast doesn't check the number: a value outside 1 to 6 is kept as a RuneType without
        // a name.
        Type = (RuneType)table.getInteger(row, 1);
        RisePercent = table.getFloat(row, 2);
        DurationTime_S = table.getFloat(row, 3);
        RefreshRuneTime_S = table.getFloat(row, 4);
        RefreshRuneInterval_S = table.getFloat(row, 5);
        UseRuneTime_S = table.getFloat(row, 6);
        RiseAddStartTime_S = table.getFloat(row, 7);
        RiseAddPercent = table.getFloat(row, 8);
        TowerRuneDes = table.getString(row, 9);
        NorDungeonRuneDes = table.getString(row, 10);
    }

    public enum RuneType
    {
        RT_Attack = 1,
        RT_Defence = 2,
        RT_Recover = 3,
        RT_Speed = 4,
        RT_StateImmune = 5,
        RT_Rebirth = 6,
    }

    /// <summary>
    /// Stays -1 in a rune made without a table row; its Type is then 0, which no RuneType member
    /// has.
    /// </summary>
    public int Id { get; } = -1;
    public RuneType Type { get; }
    public float RisePercent { get; }
    public float DurationTime_S { get; }
    public float RefreshRuneTime_S { get; }
    public float RefreshRuneInterval_S { get; }
    public float UseRuneTime_S { get; }
    public float RiseAddStartTime_S { get; }
    public float RiseAddPercent { get; }

    /// <summary>The description on maps with towers; all other dungeons show <see cref="NorDungeonRuneDes"/>.</summary>
    public string TowerRuneDes { get; } = "";
    public string NorDungeonRuneDes { get; } = "";
}

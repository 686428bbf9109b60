/*
 * Describes one guild or member skill: its levels, the costs of the next one and its texts. Sync
 * passes the numbers and the type, then the sizes of costs, name and description, and last their
 * contents in that order.
 */
namespace ClientCore;

/// <summary>A skill of the guild or of one of its members.</summary>
public sealed partial class GuildSkill : IRecord
{
    public int SkillID;
    public int Level;
    public int LevelMax;
    public int Icon;
    public int UnlockLevel;
    public GuildSkillType Type;

    /// <summary>For the next level.</summary>
    public List<Reward> Costs = [];
    public string Name = "";
    public string Desc = "";

    public void Sync(Wire w)
    {
        w.Int32(ref SkillID);
        w.Int32(ref Level);
        w.Int32(ref LevelMax);
        w.Int32(ref Icon);
        w.Int32(ref UnlockLevel);
        w.Enum8(ref Type);
        var costs = w.Count8(Costs);
        var name = w.Length8(Name);
        // The description takes a 16-bit length, the name only an 8-bit one.
        var desc = w.Length16(Desc);
        w.List(Costs, costs, Reward.build);
        w.Text(ref Name, name);
        w.Text(ref Desc, desc);
    }
}

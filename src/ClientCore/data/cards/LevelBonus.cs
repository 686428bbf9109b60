namespace ClientCore;

/// <summary>A skill and attributes that come with a certain level of something.</summary>
public abstract class LevelBonus : IRecord
{
    public int Level;
    public int SkillID;
    public OrderedDictionary<MagicAttribute, int> Attributes = [];

    public void Sync(Wire w)
    {
        w.Int32(ref Level);
        w.Int32(ref SkillID);
        w.buildAttributes(Attributes, w.Count32(Attributes));
    }
}

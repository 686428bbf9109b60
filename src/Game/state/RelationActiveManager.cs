using ClientCore;
using Engine;

namespace Game;

/// <summary>The fates that have become active and that the player has not seen on the formation screen yet.</summary>
public sealed class RelationActiveManager
{
    private const string FileName = "_RelationsActive.txt";

    private readonly Dictionary<string, string> gains = [];
    private HashSet<string> mRelationActiveSet = [];
    private string? owner;

    public static RelationActiveManager Instance => Runtime.Current.Single<RelationActiveManager>();

    /// <summary>Those of the player who is signed in now.</summary>
    private HashSet<string> Names
    {
        get
        {
            if (owner != Global.GuideKey)
            {
                (owner, mRelationActiveSet) = (Global.GuideKey, []);
                LoadFromFile();
            }

            return mRelationActiveSet;
        }
    }

    public void LoadFromFile() =>
        Names.UnionWith((PlayerFile.Read(FileName) ?? "").Replace("\r", "").Split('|', StringSplitOptions.RemoveEmptyEntries));

    public void SaveToFile() => PlayerFile.Write(FileName, string.Join('|', Names));

    public void AddNewRelation(List<string> newRelationsList)
    {
        if (newRelationsList.Count == 0)
            return;
        Names.UnionWith(newRelationsList);
        SaveToFile();
    }

    /// <summary>Call <see cref="SaveToFile"/> after the last one.</summary>
    public void RemoveRelation(string newRelation) => Names.Remove(newRelation);

    public bool IsHave(string Relation) => Names.Contains(Relation);

    /// <summary>Remembers what fates bring.</summary>
    public void Learn(List<CardRelation> fates)
    {
        foreach (var fate in fates)
            gains[fate.Name] = $": {UGUI_HeroCombinationDetail.Gain(fate.AttrType, fate.AttrMaxValue)}";
    }

    /// <summary>What follows the name of a fate; nothing until a hero has told it.</summary>
    public string GainOf(string fate) => gains.GetValueOrDefault(fate, "");
}

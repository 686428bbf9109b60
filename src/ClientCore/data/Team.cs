using System.Text.Json;

namespace ClientCore;

/// <summary>Another player's team.</summary>
public sealed class Team : IRecord
{
    /// <summary>The battle power of these heroes together.</summary>
    public int BattlePoint;

    /// <summary>The player's level.</summary>
    public int Level;
    public string Name = "";
    public List<Card> Cards = [];

    public Team()
    {
    }

    /// <summary>A stored team, told as a JSON object.</summary>
    public Team(string serializedData)
    {
        JsonElement team = JsonForm.Parse(serializedData);
        Name = team.At("n").Text();
        Level = team.At("l").Int();
        Cards = [.. team.At("m").Elements().Select(member => new Card(member))];
    }

    public void Sync(Wire w)
    {
        w.Int32(ref BattlePoint);
        w.Int32(ref Level);
        int name = w.Length32(Name);
        int cards = w.Count8(Cards);
        w.Text(ref Name, name);
        w.List(Cards, cards);
    }
}

/*
 * Describes a team in two forms, a binary one and a JSON one, each with its own Sync.
 */
namespace ClientCore;

/// <summary>Another player's team.</summary>
public sealed class Team : IRecord, IJsonRecord
{
    /// <summary>The battle power of these heroes together.</summary>
    public int BattlePoint;

    /// <summary>The player's level.</summary>
    public int Level;
    public string Name = "";
    public List<Card> Cards = [];

    public void Sync(Wire w)
    {
        w.Int32(ref BattlePoint);
        w.Int32(ref Level);
        // The name's length and the number of heroes both precede the text and the entries.
        var name = w.Length32(Name);
        var cards = w.Count8(Cards);
        w.Text(ref Name, name);
        w.List(Cards, cards);
    }

    /// <summary>
    /// BattlePoint is not part of this form and keeps the value it had, 0 on a new team.
    /// </summary>
    public void Sync(JsonWire w)
    {
        w.Text("n", ref Name);
        w.Int("l", ref Level);
        w.List("m", ref Cards);
    }
}

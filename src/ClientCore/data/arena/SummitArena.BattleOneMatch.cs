/*
 * Maps one logged match, with the cards of both sides, to JSON under short keys. One Sync serves
 * reading and writing, so renaming a key changes both and no longer matches texts written with the
 * old one.
 */
namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>One match of a fight in the log.</summary>
    public sealed class BattleOneMatch : IJsonRecord
    {
        /// <summary>Whether the attacker won.</summary>
        public bool Win;
        public int AttackerBattlePoint;
        public int DefenderBattlePoint;
        public List<CardInfo> AttackerCards = [];
        public List<CardInfo> DefenderCards = [];

        public void Sync(JsonWire w)
        {
            w.Bool("w", ref Win);
            w.Int("abp", ref AttackerBattlePoint);
            w.Int("dbp", ref DefenderBattlePoint);
            w.List("a", ref AttackerCards);
            w.List("d", ref DefenderCards);
        }
    }
}

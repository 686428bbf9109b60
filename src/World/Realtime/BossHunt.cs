using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>All players together against somebody huge; each sees what his heroes have done.</summary>
internal sealed class BossHunt(Match match) : GameRules(match)
{
    private const int Enemies = 1;
    private const int BlowsNeeded = 100;

    private static readonly int[] Bosses = [200162, 200161, 200033];

    private Unit? boss;
    private int kind;

    public override int Points => Match.Fighters.Sum(static fighter => fighter.Damage);

    public override int? Winner => boss is { IsAlive: false } ? 0 : Match.Fought >= Length ? Enemies : null;

    public override void Prepare()
    {
        var card = MakeFoe(Bosses[Match.Random.Next(Bosses.Length)]);
        // As much as the players can do in the time, if they stay on their feet.
        card.Life = Match.Fighters.Sum(static fighter => fighter.Units.Sum(static unit => unit.Info.Attack)) * BlowsNeeded;
        kind = Match.AddKind(card);
    }

    public override void Begin() => boss = Match.Send(kind, Enemies, Match.Field.Starts[Enemies].ToVector());

    public override void AddStanding(List<CampInfo> standing) => standing.Add(new CampInfo_Boss
    {
        AllPlayerInfo = [.. Match.Fighters.Select(static fighter => new CampInfo_Boss.PlayerInfo { mName = fighter.Player.Name, mDamage = fighter.Damage })]
    });
}

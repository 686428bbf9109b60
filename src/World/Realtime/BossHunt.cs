/*
 * Pits the players against a band of foes drawn at random from the quarry. Prepare makes cards for
 * the band and keeps the kind numbers they are registered under; Begin needs those to send the
 * bosses, and Step to send helpers, once, when the bosses have lost enough life.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.BattleGame;

namespace World;

/// <summary>All players together against one huge foe or several; each sees what his heroes have done. Others come to help these when half of their life is gone.</summary>
internal sealed class BossHunt(Match match, LobbyRules.Quarry quarry, int level) : GameRules(match)
{
    private const int Enemies = 1;
    private const int Helpers = 3;

    /// <summary>What a helper is worth beside a boss.</summary>
    private const double HelperLife = 0.04;
    private const double HelperAttack = 0.5;

    private readonly LobbyRules.Band band = quarry.Bands[match.Random.Next(quarry.Bands.Count)];
    private readonly List<int> kinds = [];
    private readonly List<Unit> bosses = [];
    private int helper;
    private bool haveHelp;

    public override double ReadyTime => 3;

    public override int Points => Match.Fighters.Sum(static fighter => fighter.Damage);

    /// <summary>
    /// Helpers don't count, and a last boss who falls just as time runs out is still a victory. An
    /// empty list passes as well, so this gives 0 until Begin has sent the bosses.
    /// </summary>
    public override int? Winner => bosses.TrueForAll(static boss => !boss.IsAlive) ? 0 : Match.Fought >= Length ? Enemies : null;

    public override void Prepare()
    {
        kinds.AddRange(band.Bosses.Select(boss => AddFoe(boss, 1, 1)));
        helper = AddFoe(band.Helper, HelperLife, HelperAttack);
    }

    public override void Begin()
    {
        const float gap = 4;
        var start = Match.Field.Starts[Enemies].ToVector();
        // Centres the row on the start: two bosses stand at −2 and 2, three at −4, 0 and 4.
        bosses.AddRange(kinds.Select((kind, number) => Match.Send(kind, Enemies, start + new Vector2(0, (number - (kinds.Count - 1) / 2f) * gap), isBoss: true)));
    }

    public override void Step()
    {
        // Life is pooled: of 1000 together, 501 is still too much, 500 brings help.
        if (haveHelp || bosses.Sum(static boss => (long)boss.Life) * 2 > bosses.Sum(static boss => (long)boss.MaxLife))
            return;
        haveHelp = true;
        // With two lairs, helpers come from the first, the second and the first again.
        for (var i = 0; i < Helpers; i++)
            Match.Send(helper, Enemies, Match.Field.Lairs[i % Match.Field.Lairs.Count].ToVector());
    }

    public override void AddStanding(List<CampInfo> standing) => standing.Add(new CampInfo_Boss
    {
        AllPlayerInfo = [.. Match.Fighters.Select(static fighter => new CampInfo_Boss.PlayerInfo { mName = fighter.Player.Name, mDamage = fighter.Damage })]
    });

    private int AddFoe(int unit, double life, double attack)
    {
        var card = HeroBook.Make(unit, Math.Max(1, level));
        (card.Life, card.Attack) = ((int)(quarry.Life * life), (int)(quarry.Attack * attack));
        card.PhysicsDefense = card.MagicDefense = quarry.Defence;
        return Match.AddKind(card);
    }
}

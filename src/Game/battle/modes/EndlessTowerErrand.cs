using ClientCore;

namespace Game;

/// <summary>A floor of the endless tower, where heroes keep their wounds and each floor leads on to the next.</summary>
public sealed class EndlessTowerErrand(IEndlessTower run) : Errand
{
    public IEndlessTower Run => run;

    public override string Home => "EndlessTowerUI";

    /// <summary>Others go on with the floor on which the first ones fell.</summary>
    public bool GoesOn { get; init; }

    public override DungeonArrayType Kind => GoesOn ? DungeonArrayType.DAT_EndlessTower_Continue : DungeonArrayType.DAT_EndlessTower;

    public override List<Card> Candidates => EndlessTowerData.Instance.AllCards;

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool HasConditions => false;

    public override bool EndsWithItsBoss => false;

    public override bool AnnouncesBosses => false;

    public override bool CanBeWonByTime => false;

    public override void Take(Client client, IReadOnlyList<Card> team)
    {
        EndlessTowerData.Instance.SetTeam(team);
        if (GoesOn)
            EndlessTowerData.Instance.ChangeMember();
        else
            EndlessTowerData.Instance.StartDungeon();
    }

    public override void Finish(DungeonManager dungeon) => run.FinishFight(dungeon.mCurDungeonResult);

    public override void Leave() => run.EndEndlessTower();
}

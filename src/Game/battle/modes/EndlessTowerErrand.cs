using ClientCore;

namespace Game;

/// <summary>A floor of the endless tower, where heroes keep their wounds and each floor leads on to the next.</summary>
public sealed class EndlessTowerErrand(IEndlessTower run) : Errand
{
    public IEndlessTower Run => run;

    public override string Home => "EndlessTowerUI";

    public override bool CanBeRepeated(bool isWon) => false;

    public override bool HasConditions => false;

    public override bool EndsWithItsBoss => false;

    public override bool AnnouncesBosses => false;

    public override bool CanBeWonByTime => false;

    public override void Start(Client client, List<int> team) => EndlessTowerData.Instance.StartDungeon();

    public override void Finish(DungeonManager dungeon) => run.FinishFight(dungeon.mCurDungeonResult);

    public override void Leave() => run.EndEndlessTower();
}

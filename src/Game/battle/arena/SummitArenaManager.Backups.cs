using ClientCore;

namespace Game;

// Those behind the first three: one comes in where somebody of their side has fallen.
public sealed partial class SummitArenaManager
{
    private Queue<Card> mCurLivedSelfActor = [];
    private Queue<Card> mCurLivedEnemeyActor = [];

    public override void onBackupCreated(ActorBase? actor, string oldName)
    {
        mSelfActorCount--;
        if (actor is null)
        {
            CheckOver();
            return;
        }

        Screen?.onSummitBackupSelfCreate(isSelf: true, actor);
        if (!mSelfDict.Values.Any(static hero => hero.mType == ActorType.AT_Self))
            HandControlTo(actor);
    }

    public override void onEnemyBackupCreated(ActorBase? actor)
    {
        mEnemyActorCount--;
        if (actor is null)
            CheckOver();
        else
            Screen?.onSummitBackupSelfCreate(isSelf: false, actor);
    }

    protected override void OnFall(ActorBase unit, bool isOwn)
    {
        if (mArenaState is DungeonState.DS_Prepare or DungeonState.DS_Start && (isOwn ? mCurLivedSelfActor : mCurLivedEnemeyActor).TryDequeue(out var next))
            SummitRoundCoutinue(next, unit, isOwn);
        else
            base.OnFall(unit, isOwn);
    }

    private void SummitRoundCoutinue(Card card, ActorBase fallen, bool isOwn)
    {
        var (position, rotation) = (fallen.Object.Position, fallen.Object.Rotation);
        var model = CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl;
        var spawner = DungeonManager.Spawner("ActorCreate", position);
        if (isOwn)
        {
            mSelfActorCount++;
            spawner.createSummitArenaActorBackUp(card, model, Errand.HeroAI!, SheetOf(card), position, rotation, fallen.Object.Name);
        }
        else
        {
            mEnemyActorCount++;
            spawner.createSummitArenaEnemy(card, model, EnemyAI, SheetOf(card), position, rotation);
        }
    }
}

using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// Who stands on the field, and who falls.
public abstract partial class StoredTeamFight
{
    /// <summary>The attributes that a hero has in this fight.</summary>
    protected virtual ActorInfo SheetOf(Card card)
    {
        // Stored teams have strong skills and nobody to heal them: with plain lives a fight would be over in seconds.
        var sheet = new ActorInfo(card, Errand.Map);
        sheet.MaxLife *= 2;
        sheet.RealMaxLife *= 2;
        sheet.Life *= 2;
        return sheet;
    }

    /// <summary>Brings the player's heroes, the steered one first. <see cref="OnTeamStands"/> follows when all are there.</summary>
    protected void CreateSelfHero(IReadOnlyCollection<Card> team)
    {
        GameManager.Instance.mRoles.Clear();
        mSelfActorCount = team.Count;
        foreach (var (i, card) in team.Index())
        {
            var place = Place(ownPlaces, i);
            Spawn(DungeonManager.Spawner("ActorCreate", place.Position), card, SheetOf(card), place, isFirst: i == 0);
        }
    }

    /// <summary>Puts others on the field at once.</summary>
    protected void CreateEnemyHero(IReadOnlyCollection<Card> team)
    {
        foreach (var (i, card) in team.Index())
        {
            var row = CardTemplateSet.Instance.getCardTemplate(card.ID);
            var place = Place(otherPlaces, i);
            var unit = ActorManager.Instance.AddActor(
                row.ModelUrl, EnemyAI, $"{card.ID}", place.Position, card.HalidomEffectState, SheetOf(card), row.IsHero, row.IsBoss, ActorType.AT_Enemy, null);
            if (unit is null)
                continue;
            unit.Object.Rotation = place.Rotation;
            others[unit.Object.Id] = unit;
        }
    }

    /// <summary>Others who come later need as long as the player's own do, or they would have the first blow each time.</summary>
    protected void SendEnemy(Card card, Vector3 position, Quaternion rotation) => DungeonManager.Spawner("ActorCreate", position).createSummitArenaEnemy(
        card, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, EnemyAI, SheetOf(card), position, rotation);

    /// <summary>Lets one of the player's heroes appear, in the way of the mode.</summary>
    protected virtual void Spawn(ActorCreate spawner, Card card, ActorInfo sheet, SceneObject place, bool isFirst) =>
        spawner.createArenaActor(card, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, Errand.HeroAI!, sheet, place.Position, place.Rotation, isFirst);

    /// <summary>All of the player's heroes that were sent are there.</summary>
    protected virtual void OnTeamStands()
    {
        if (mArenaState == DungeonState.DS_End)
            UIManager.Instance.OpenUIAsync("FightUI", (_, _) => StartClock());
        else
            GameManager.Instance.mFightUI?.ShowTeam();
    }

    public virtual void onBackupCreated(ActorBase? actor, string oldName)
    {
    }

    public virtual void onEnemyBackupCreated(ActorBase? actor)
    {
        mEnemyActorCount--;
        if (actor is null)
            CheckOver();
    }

    public void onActorCreated(ActorBase? actor)
    {
        if (--mSelfActorCount == 0 && Outcome is null)
            OnTeamStands();
    }

    [Hears(nameof(ActorManager.Instance.OnActorDestroied))]
    private void onActorDestroied(int instanceID)
    {
        if (own.Remove(instanceID, out var hero))
        {
            mSelfDeadID.Add(hero.Info.ID);
            if (hero.mType == ActorType.AT_Self && own.Values.FirstOrDefault() is { } next)
                HandControlTo(next);
            OnFall(hero, isOwn: true);
        }
        else if (others.Remove(instanceID, out var enemy))
        {
            mEnemyDeadID.Add(enemy.Info.ID);
            OnFall(enemy, isOwn: false);
        }
    }

    /// <summary>Somebody has fallen and is off the lists.</summary>
    protected virtual void OnFall(ActorBase unit, bool isOwn)
    {
        if (mArenaState is DungeonState.DS_Prepare or DungeonState.DS_Start && IsGone(isOwn))
            OnSideFell(isOwn);
    }

    /// <summary>Nobody of the side is on the field, nor on the way there.</summary>
    private bool IsGone(bool isOwn) => (isOwn ? own.Count + mSelfActorCount : others.Count + mEnemyActorCount) == 0;

    /// <summary>The player watches another hero, or steers it.</summary>
    protected virtual void HandControlTo(ActorBase hero)
    {
        Running?.mainCharacter = hero.Object;
        hero.mType = ActorType.AT_Self;
        GameManager.Instance.mFightUI?.changeArenaHero(hero.Object.Name);
    }

    protected SceneObject PlaceOf(bool isOwn, int slot) => Place(isOwn ? ownPlaces : otherPlaces, slot);

    private void ReadPlaces()
    {
        foreach (var (slot, place) in DungeonManager.Numbered("ArenaPoint", "self_"))
            ownPlaces[slot] = place;
        foreach (var (slot, place) in DungeonManager.Numbered("ArenaPoint", "enemy_"))
            otherPlaces[slot] = place;
        Pose = new VictoryPose(
            Runtime.Current.Roots.Find("WinCameraPosition"), DungeonManager.Numbered("WinPoint", "WP_").ToDictionary(static p => p.Number, static p => p.Object));
    }

    private static SceneObject Place(Dictionary<int, SceneObject> places, int slot) => places.GetValueOrDefault(slot)
        ?? throw new InvalidOperationException($"The map has no place {slot} below ArenaPoint.");
}

/*
 * Creates the units of a battle over lanes: footmen by group, the heroes of the other side, and
 * heroes who return after a fall. Enemies are entered in Run.mMonstersDict, where the death of an
 * enemy hero looks for others still alive. The sheets of heroes go to their camp, which raises
 * them as it earns levels. A returning hero is a new actor made from the old sheet, so Restore
 * must come before Bring.
 */
using System.Numerics;
using ClientCore;

namespace Game;

// Who comes to the lanes, and who comes back.
public sealed partial class DungeonTowerType
{
    /// <summary>Seconds until a hero is back who falls at once, and after how many fought seconds it becomes one more.</summary>
    private const int ShortestReturn = 10;
    private const int ReturnStep = 20;

    /// <summary>
    /// Whole steps count: a hero who falls after 130 seconds waits 10 + 130 / 20 = 16.
    /// </summary>
    private int ReturnTime => ShortestReturn + mGameTime / ReturnStep;

    /// <summary>Sends a side's footmen out on the road that begins at a group's places.</summary>
    public void createFootman(ActorType actorType, int groupID)
    {
        var isEnemy = actorType == ActorType.AT_Enemy;
        var places = Run.PlacesOf(groupID);
        foreach (var card in DungeonManager.CardsOf((isEnemy ? enemies : Friends).Footmen))
        {
            var isHero = CardTemplateSet.Instance.getCardTemplate(card.ID).IsHero;
            // The place is taken before the unit is made, so one that can't be made still uses it
            // up.
            var (position, rotation) = places.Next();
            if (DungeonManager.AddMonster(
                card, new ActorInfo(card, MapType.MT_Dungeon), actorType, HeroAI(isEnemy || !isHero), position, rotation, groupID) is not { } footman)
                continue;
            if (isEnemy)
                Run.mMonstersDict[footman.Object.Id] = footman;
            // On two lanes the group decides the road; on one lane everyone counts as on the left.
            footman.isOnLeftRoad = lanes == 1 || groupID is 0 or 3;
            footman.mIsMobaMode = true;
        }
    }

    /// <summary>Brings the heroes of the other side.</summary>
    public void createMobaEnemyHeroes()
    {
        foreach (var (i, card) in DungeonManager.CardsOf(enemyHeroes).Index())
        {
            var position = Run.GetSafePoint(ActorType.AT_Enemy, default) + DungeonManager.InFormation(i);
            if (DungeonManager.AddMonster(card, new ActorInfo(card, MapType.MT_Dungeon), ActorType.AT_Enemy, "AIHeroBattle", position, default, -1) is not { } hero)
                continue;
            Run.mMonstersDict[hero.Object.Id] = hero;
            // Without this the sheet would miss the growth in attack that the camp hands out with
            // each level.
            enemies.Add(hero.Info);
            DungeonManager.LetAppear(hero, position).setBossEffect(hero.mIsBoss);
        }
    }

    public override void onActorCreated(ActorBase actor) => Friends.Add(actor.Info);

    /// <summary>Brings a fallen hero of the player's back. Whoever steers nobody gets it.</summary>
    public ActorBase? createFriendHero(ActorInfo info, int nHalidomEffectState, Vector3 refreshPoint)
    {
        // The returning hero goes to the player only if the steered one is gone; with automatic
        // fighting it thinks for itself and counts as a friend, but the screen still hears of it.
        var isWanted = Run.mainCharacter is not { IsDestroyed: false };
        var isSteered = isWanted && !Global.isAutoFight;
        Friends.Restore(info);
        if (Bring(info, nHalidomEffectState, refreshPoint, isSteered ? "" : HeroAI(false), isSteered ? ActorType.AT_Self : ActorType.AT_Friend) is not { } hero)
            return null;
        Run.mTeamRoles[hero.Object.Id] = hero;
        var roles = GameManager.Instance.mRoles;
        // Drops the dead entry of the same card, so that the hero isn't listed twice.
        roles.RemoveAll(role => !role.mIsAlive && role.mCardID == hero.mCardID);
        roles.Add(hero);
        Screen?.resetActorLifeBar(hero);
        if (isWanted)
            Screen?.heroReviveOnBattle(hero.Object.Name);
        return hero;
    }

    public void createEnemyHero(ActorInfo info, int nHalidomEffectState, Vector3 refreshPoint)
    {
        enemies.Restore(info);
        if (Bring(info, nHalidomEffectState, refreshPoint, HeroAI(true), ActorType.AT_Enemy) is { } hero)
            Run.mMonstersDict[hero.Object.Id] = hero;
    }

    /// <summary>The militia would stand before the heroes.</summary>
    public override void ClearStage()
    {
        // Towers carry mIsMobaMode too, hence the test for buildings. The copy keeps the loop
        // valid even if hiding a unit changes the live list.
        foreach (var unit in LiveUnits.Current.Where(static unit => unit is { mIsMobaMode: true, IsBuilding: false }).ToArray())
            unit.Object.SetActive(false);
    }

    private static ActorBase? Bring(ActorInfo info, int halidomEffect, Vector3 place, string rules, ActorType side) =>
        ActorManager.Instance.AddActor(
            CardTemplateSet.Instance.getCardTemplate(info.ID).ModelUrl, rules, $"{info.ID}", place, halidomEffect, info, true, false, side, null);
}

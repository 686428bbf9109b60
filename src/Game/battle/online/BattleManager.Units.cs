/*
 * Keeps the table of the battle's units in step with the server's messages, each unit under the
 * index that the server gives it. Handlers marked with Hears look units up through Find, create or
 * exchange them and enter them in units; destroyActor takes a unit out, also before onCreateActor
 * fills an index again. CurActorIndex and PvPMainActor stand beside the table and name the steered
 * unit. Units may arrive before the battle screen is open: onCreateActor shows them only if there
 * is a screen, and ShowOwnUnits makes up for the rest.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

// The units of the battle, as the server makes them and takes them away.
public sealed partial class BattleManager
{
    private const int GroundMask = 1 | 1 << 13;

    /// <summary>The footmen of lanes, in blue and in red. They fight alike, so one's own are always the blue ones.</summary>
    private static readonly (int Own, int Others)[] footmen = [(200111, 200113), (200112, 200114)];

    /// <summary>
    /// An entry can outlast its unit, with Actor null, until Find or destroyActor comes upon it, so
    /// whoever goes through the table must check Actor.
    /// </summary>
    private readonly Dictionary<int, OnlineUnit> units = [];
    private PlacedActor steered;

    /// <summary>
    /// At -1 nobody is steered, and the next unit of this player that onCreateActor makes gets the
    /// lead.
    /// </summary>
    public int CurActorIndex { get; private set; } = -1;

    /// <summary>The unit that the player steers, or steered last.</summary>
    public ActorBase? PvPMainActor { get => steered.Actor; private set => steered = new PlacedActor(value); }

    public IReadOnlyDictionary<int, ActorBase> AllActors =>
        units.Where(static unit => unit.Value.Actor is not null).ToDictionary(static unit => unit.Key, static unit => unit.Value.Actor!);

    /// <summary>The unit of an index. One that ended by itself is forgotten.</summary>
    private ActorBase? Find(int index)
    {
        if (!units.TryGetValue(index, out var unit))
            return null;
        if (unit.Actor is null)
            units.Remove(index);
        return unit.Actor;
    }

    [Hears(nameof(battleClient.OnCreateActor))]
    private void onCreateActor(
        int infoIndex, int actorIndex, int playerIndex, int campID, int curLife, bool hero, bool bCloneOrSummon, float x, float y, float z,
        float oriX, float oriY, float oriZ)
    {
        // Checked before destroyActor, so a message with a bad infoIndex leaves the unit that
        // holds the index alone.
        if (StatisticsOf(infoIndex) is not { } info)
            return;
        // The index may still be taken. Clearing it first also puts CurActorIndex back to -1 if
        // the steered unit held it, so that its successor can become AT_Self below.
        destroyActor(actorIndex);
        info = InColours(info, campID == mSelfCampID);
        var type = campID != mSelfCampID ? ActorType.AT_Enemy
            : playerIndex == mPlayerIndex && CurActorIndex == -1 ? ActorType.AT_Self
            : ActorType.AT_Friend;
        var row = CardTemplateSet.Instance.getCardTemplate(info.ID);
        var player = battleGameInfo!.FighterInfos.ElementAtOrDefault(playerIndex)?.Name;
        var actor = ActorManager.Instance.AddActor(
            row.ModelUrl, "", $"{info.ID}_{playerIndex}", OnGround(x, z), info.HalidomEffect, new ActorInfo(info), row.IsHero, row.IsBoss, type, player);
        if (actor is null)
            return;
        actor.Info.Life = curLife;
        actor.mIsHero = hero;
        actor.mBCloneOrSummon = bCloneOrSummon;
        units[actorIndex] = new OnlineUnit(actor);
        LookAlong(actor, oriX, oriZ);
        // Must precede ShowUnit, which compares the index with CurActorIndex to tell whether this
        // hero is the steered one.
        if (type == ActorType.AT_Self)
            Steer(actorIndex, actor);
        if (type != ActorType.AT_Enemy && hero)
            GameManager.Instance.mRoles.Add(actor);
        if (Screen is { } screen)
            ShowUnit(screen, actorIndex, actor);
    }

    /// <summary>
    /// With a playerIndex of -1 and hero as false, a summoned unit gets no player's name and stays
    /// out of mRoles.
    /// </summary>
    [Hears(nameof(battleClient.OnActorSummon))]
    private void onActorSummon(
        int casterIndex, int actorIndex, int actorInfoIndex, int campID, int curLife, float x, float y, float z, float oriX, float oriY, float oriZ) =>
        onCreateActor(actorInfoIndex, actorIndex, -1, campID, curLife, false, true, x, y, z, oriX, oriY, oriZ);

    /// <summary>A copy looks where its model looks.</summary>
    [Hears(nameof(battleClient.OnActorClone))]
    private void onActorClone(int casterIndex, int srcIndex, int clonedIndex, int actorInfoIndex, int campID, int curLife, float x, float y, float z)
    {
        var source = Find(srcIndex);
        // The caster makes the copy if it can, at its own height instead of the server's y.
        // Without caster, source or result, the copy is made like any other unit below.
        if (Find(casterIndex) is { } caster && source is not null &&
            caster.onClone(curLife, new Vector3(x, caster.Object.Position.Y, z), clonedIndex, source) is { } clone)
        {
            clone.mBCloneOrSummon = true;
            units[clonedIndex] = new OnlineUnit(clone);
            return;
        }

        var ahead = source?.Object.Forward ?? Vector3.UnitZ;
        onCreateActor(actorInfoIndex, clonedIndex, -1, campID, curLife, true, true, x, y, z, ahead.X, ahead.Y, ahead.Z);
    }

    [Hears(nameof(battleClient.OnCreateSpecialActor))]
    private void onCreateSpecialActor(
        int casterIndex, int actorIndex, int para, int campID, int curLife, float x, float y, float z, float oriX, float oriY, float oriZ)
    {
        var place = OnGround(x, z);
        if (Find(casterIndex)?.onPvPCreateSpecialActor(campID == mSelfCampID ? ActorType.AT_Friend : ActorType.AT_Enemy, place, para) is not { } actor)
            return;
        // The message has only one number for life, so the unit starts full: a curLife of 300
        // gives 300 of 300.
        actor.Info.Life = actor.Info.MaxLife = curLife;
        actor.mIsHero = actor.mBCloneOrSummon = false;
        actor.Object.Position = place;
        units[actorIndex] = new OnlineUnit(actor);
        LookAlong(actor, oriX, oriZ);
    }

    [Hears(nameof(battleClient.OnActorMetamorphosis))]
    private void onActorMetamorphosis(int index, int curLife, int maxLife, int status)
    {
        if (Find(index) is not { } before)
            return;
        // A dead unit gets no form; otherwise a status other than 0 changes it and 0 changes it
        // back. Without a form the index is given up, and later messages for it find nothing.
        var form = !before.mIsAlive ? null : status != 0 ? before.onMetamorphosis() : before.onMetamorphosisOver();
        if (form is null)
        {
            units.Remove(index);
            return;
        }

        form.Object.Position = OnGround(before.Object.Position.X, before.Object.Position.Z);
        form.TakeLife(curLife, maxLife);
        units[index] = new OnlineUnit(form);
        if (index == CurActorIndex)
            PvPMainActor = form;
    }

    [Hears(nameof(battleClient.OnDestroyActor))]
    private void onDestroyActor(int index, int reason)
    {
        if (Find(index) is not { } actor)
            return;
        var isCopy = actor.mBCloneOrSummon;
        actor.mIsAlive = false;
        actor.onPvPProcessBeforeDestroy();
        destroyActor(index);
        if (Kind != GameType.GT_DeathMatch || isCopy)
            return;
        // In a death match the fall of a unit that is no copy or summon clears the cool-downs of
        // the units left, on both sides; the fallen one is out of the table already.
        foreach (var other in units.Values)
            other.Actor?.clearAllSkillCD();
    }

    /// <summary>The server has handed the lead from one of the player's heroes to another.</summary>
    [Hears(nameof(battleClient.OnSwitchActor))]
    private void onSwitchActor(int srcActorIndex, int actorIndex, int cdTime, float x, float y, float z, float oriX, float oriY, float oriZ)
    {
        if (Find(actorIndex) is not { } actor)
        {
            Log.Error("error actorIndex in HeroCraft_PvP");
            return;
        }

        // Null if both indices are the same or the former hero is gone. An enemy is moved only in
        // that case, for instance on a message with 7 and 7.
        var source = srcActorIndex == actorIndex ? null : Find(srcActorIndex);
        if (actor.IsPlayerSide)
        {
            // The screen is told while CurActorIndex and PvPMainActor still name the former hero.
            Screen?.OnSwitchPvPActor(source, actor, cdTime, x, y, z, oriX, oriY, oriZ);
            (CurActorIndex, PvPMainActor) = (actorIndex, actor);
        }
        else if (actor.mType == ActorType.AT_Enemy && source is null)
        {
            SetPvPActorPos(actor, x, y, z, oriX, oriY, oriZ);
        }
    }

    [Hears(nameof(battleClient.OnChangeCtrlHero))]
    private void onChangeCtrlHero(int actorIndex)
    {
        if (actorIndex == -1)
            Message.Instance.sendNotice("change ctrl hero error");
        if (Kind != GameType.GT_SingleTower || Find(actorIndex) is not { } actor)
            return;
        Screen?.setPvPSingleTowerMainActor(actor, actorIndex);
        (CurActorIndex, PvPMainActor) = (actorIndex, actor);
    }

    [Hears(nameof(battleClient.OnActorReviveColddown))]
    private void onActorReviveColddown(int actorIndex, int actorID, int playerIndex, int colddown)
    {
        if (Kind != GameType.GT_Herocraft && Find(actorIndex) is { IsPlayerSide: true } actor)
            Screen?.setActorRelife(actor, colddown);
    }

    [Hears(nameof(battleClient.OnImmediatRevive))]
    private void onImmediatRevive(int actorIndex)
    {
        if (Find(actorIndex) is not { } actor)
            return;
        actor.removeBuffNoTime(ActorBase.RebirthRuneSkill);
        actor.Object.Rotation = Quaternion.Identity;
        actor.mAnimator?.Play("stand");
        Screen?.setPVPSingleTowerRefrshIcon(actorIndex);
    }

    /// <summary>What the server knows of a unit; none for a position that the game hasn't got.</summary>
    private BattleGame.ActorInfo? StatisticsOf(int infoIndex)
    {
        var info = battleGameInfo?.ActorInfos.ElementAtOrDefault(infoIndex);
        if (info is null)
            Log.Error($"The battle has no unit {infoIndex}");
        return info;
    }

    /// <summary>The same unit in the colours of its side, as the player sees it.</summary>
    private BattleGame.ActorInfo InColours(BattleGame.ActorInfo info, bool isOwn)
    {
        // On the player's side an info with 200113 finds the first pair and becomes 200111; on the
        // enemy's side 200112 becomes 200114. An own 200111 matches no pair, which leaves id at 0,
        // and info comes back as it is unless the battle lists a unit with that ID.
        var look = Array.Find(footmen, pair => info.ID == (isOwn ? pair.Others : pair.Own));
        var id = isOwn ? look.Own : look.Others;
        return battleGameInfo?.ActorInfos.Find(kind => kind.ID == id) ?? info;
    }

    private void Steer(int index, ActorBase actor)
    {
        (CurActorIndex, PvPMainActor) = (index, actor);
        ActorManager.Instance.GiveToPlayer(actor);
    }

    /// <summary>Takes everybody away before the server sends them anew. Towers of the map don't fall for that; they wait unseen.</summary>
    private void ClearField()
    {
        // Goes over a copy, since both branches take entries out of the table.
        foreach (var (index, unit) in units.ToArray())
        {
            if (unit.Actor is DungeonTower tower && mBuildinTowers.Values.Any(side => side.ContainsValue(tower)))
            {
                // The tower leaves the table without destroyActor, so its life isn't set to 0 and
                // onPvPDestroy isn't called.
                units.Remove(index);
                ActorManager.Instance.RecycleActor(tower);
                tower.BeginPlacement();
                tower.Object.SetActive(false);
            }
            else
            {
                destroyActor(index, comesAnew: true);
            }
        }
    }

    /// <summary>
    /// An index without an entry is passed over, so callers needn't ask first. The entry goes
    /// before anything else, so Find gives null for this index to whatever the later steps set off.
    /// </summary>
    private void destroyActor(int index, bool comesAnew = false)
    {
        if (!units.Remove(index, out var unit))
            return;
        unit.Threat.OrNone()?.Destroy();
        if (unit.Actor is not { } actor)
            return;
        actor.Info.Life = 0;
        actor.mIsAlive = false;
        actor.mAnimator?.SetInt("nLife", 0);
        Screen?.UpdateLifeBar(actor);
        Screen?.setActorSkillLock(actor.Object.Name, true);
        Screen?.setActorCommonLock(actor.Object.Name, true);
        if (comesAnew)
            actor.TakeAway();
        else
            actor.onPvPDestroy();
        GameManager.Instance.mRoles.Remove(actor);
        // PvPMainActor keeps its value here; LookAwayFrom needs it to tell the player's own hero
        // from a friend.
        if (index == CurActorIndex)
            CurActorIndex = -1;
        LookAwayFrom(actor);
    }

    /// <summary>The next who gets the body of a fallen hero may be an enemy. Whoever has watched a friend is with his own hero again.</summary>
    private void LookAwayFrom(ActorBase actor)
    {
        if (Battle.Current is not { } battle || battle.mainCharacter != actor.Object)
            return;
        battle.mainCharacter = null;
        // Of standing towers with mID 1 and 2, LookAtTowers takes 2. If the player's own hero
        // fell, neither branch applies and mainCharacter stays null.
        if (actor is DungeonTower)
            LookAtTowers();
        else if (actor != PvPMainActor && PvPMainActor is { } own)
            Screen?.changeHero(own.Object.Name);
    }

    /// <summary>While all of the player's heroes lie there, the enemy goes on to the foremost tower that stands.</summary>
    private void LookAtTowers() => Battle.Current?.mainCharacter =
        Towers.Where(static tower => tower is { mType: ActorType.AT_SelfTower, Info.Life: > 0 }).MaxBy(static tower => tower.mID)?.Object;

    /// <summary>Shows a unit on the battle screen, once both are there.</summary>
    private void ShowUnit(IFightUI screen, int index, ActorBase actor)
    {
        // Whoever was cut off sees at once what is left of a boss.
        if (actor is { mIsBoss: true, mType: ActorType.AT_Enemy } && actor.Info.Life < actor.Info.MaxLife)
            screen.updateBossLifeBar(actor);
        if (!actor.IsHero)
            return;
        if (actor.mType == ActorType.AT_Enemy)
        {
            if (Kind == GameType.GT_SingleTower)
                screen.SetHPvPBattleHeroActorIcons_enemy(actor.Info.ID, index);
            return;
        }

        var isSteered = index == CurActorIndex;
        if (Kind == GameType.GT_SingleTower)
        {
            screen.SetHPvPBattleHeroActorIcons(actor, index, isSteered);
        }
        else
        {
            screen.ShowComing(actor);
            if (Kind == GameType.GT_Herocraft)
                screen.SetHeroCraftPvPBattleHeroActorRealIndex(actor.Info.ID, index);
        }

        if (isSteered)
            screen.setPvPMainActor(actor);
    }

    /// <summary>Whoever came before the screen was open.</summary>
    private void ShowOwnUnits(IFightUI screen)
    {
        // Enemies are gone through too, in spite of the name, for the boss bar and the enemy icons
        // of GT_SingleTower. Buildings are left out.
        foreach (var (index, unit) in units)
        {
            if (unit.Actor is { IsBuilding: false } actor)
                ShowUnit(screen, index, actor);
        }
    }

    /// <summary>
    /// x and z are a direction, while LookAtTarget takes a point: from (4, 0, 4) with 0 and 1 it is
    /// (4, 0, 5). The height stays the unit's own, so the look is level.
    /// </summary>
    private static void LookAlong(ActorBase actor, float x, float z) => actor.LookAtTarget(actor.Object.Position + new Vector3(x, 0, z));
}

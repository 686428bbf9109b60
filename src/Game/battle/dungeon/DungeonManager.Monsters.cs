/*
 * Puts the script's monsters on the map and brings later groups when their condition is met.
 * createArmy sends a group, with cards from the battle data and places from the map, and enters it
 * in mMonstersDict. A group in mTimeActions moves to mTimeActionList when a monster of its source
 * group joins the fight, and BringDueGroups sends it after its delay; one in mMonsterHpActions
 * comes when a watched monster has lost enough life. Monsters that a trigger calls go to
 * mTriggerMonsterDict instead. PictureOf and IsAnnounced decide whether a newcomer is explained or
 * gets an entrance.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

// The groups of monsters: how they come, and who comes after them.
public sealed partial class DungeonManager
{
    /// <summary>
    /// Holds card IDs separated by spaces; PictureOf reads it and appends to it.
    /// </summary>
    private const string MetMonstersFile = "_MetMonsters.txt";

    /// <summary>
    /// Groups that wait for a monster to lose life. createArmy marks a monster only for entries
    /// that are already here when it comes.
    /// </summary>
    private readonly List<DAMonsterByHP> mMonsterHpActions = [];
    /// <summary>
    /// Filled by createArmy with the group it sends. Under IsOneGroupAtATime, only its members can
    /// call the next group.
    /// </summary>
    private readonly List<ActorBase> curGroupMonsterInSurvive = [];
    /// <summary>
    /// Damage by trap number, in ten-thousandths of the victim's full life.
    /// </summary>
    private readonly Dictionary<int, int> mDungeonTrapDict = [];
    /// <summary>
    /// Set by the first monster that matches the dungeon's guide, even if the player has met it
    /// before, so PictureOf gives at most one picture.
    /// </summary>
    private bool showedGuide;

    /// <summary>The living monsters of the script by the ids of their scene objects, in the order in which they came.</summary>
    public OrderedDictionary<int, ActorBase> mMonstersDict { get; } = [];

    /// <summary>Groups that wait for others to fight.</summary>
    public List<DAMonsterAtTime> mTimeActions { get; } = [];

    /// <summary>Groups that are on their way.</summary>
    public List<TimeActionStruct> mTimeActionList { get; } = [];

    /// <summary>Where the last monster fell.</summary>
    public Vector3 bossDeathPoint { get; private set; }

    /// <param name="first">How many of the group were sent before.</param>
    public void createArmy(ActorType actorType, int nGroupID, IReadOnlyList<Monster> monsters, int first = 0)
    {
        // Emptied before the check below, so a call that sends nobody still forgets the previous
        // group.
        curGroupMonsterInSurvive.Clear();
        if (CurDungeon is null || IsDecided)
            return;
        // The rules may lend a group the places of another; the monsters still keep nGroupID as
        // their dungeonGroup, by which onEnemyJoinFight finds their followers.
        var places = PlacesOf(Rules.PlacesOf(nGroupID), first);
        foreach (var card in CardsOf(monsters))
        {
            var row = CardTemplateSet.Instance.getCardTemplate(card.ID);
            onTriggerMonsterCreateByID(card.ID);
            // The order of the two tests matters: PictureOf uses the picture up, so for an
            // announced boss it must be left for Announce to ask.
            if (!IsAnnounced(card.ID) && PictureOf(card.ID) is { } picture)
                Explain(picture);
            // Taken before the actor is made, so a monster that can't be added still uses up its
            // place. A card that CardsOf skips uses none.
            var (position, rotation) = places.Next();
            var sheet = new ActorInfo(card, MapType.MT_Dungeon);
            sheet.ViewRange = Rules.Sight ?? sheet.ViewRange;
            if (AddMonster(card, sheet, actorType, Rules.MonsterAI(row.IsHero), position, rotation, nGroupID) is not { } monster)
                continue;
            foreach (var watch in mMonsterHpActions)
            {
                if (watch.MonsterID != card.ID)
                    continue;
                // One monster can carry several thresholds, one for each group that waits for it.
                monster.mMonitorLife.Add(watch.MonsterHP);
                monster.mNeedMonitorLife = true;
            }

            mMonstersDict[monster.Object.Id] = monster;
            curGroupMonsterInSurvive.Add(monster);
            Rules.OnMonsterCame(monster);
            if (row.IsHero)
                LetAppear(monster, position);
        }
    }

    /// <summary>
    /// Patrols join mMonstersDict and so count as enemies left, but not curGroupMonsterInSurvive:
    /// where one group comes at a time, they call nobody.
    /// </summary>
    public void createPatrolMonster(DAPatrolMonster action)
    {
        var places = PlacesOf(action.GroupID);
        // The round leads through the lowest-numbered place of each listed group, in the order of
        // RoadPoints; groups that the map lacks are left out.
        var round = action.RoadPoints.Where(mMonsterPoints.ContainsKey).Select(group => mMonsterPoints[group].First().Value).ToList();
        foreach (var card in CardsOf(action.Monsters))
        {
            var (position, rotation) = places.Next();
            if (AddMonster(card, new ActorInfo(card, MapType.MT_Dungeon), ActorType.AT_Enemy, "AIMonsterPatrol", position, rotation, action.GroupID) is not { } monster)
                continue;
            mMonstersDict[monster.Object.Id] = monster;
            if (monster.Get<AIMonsterPatrol>() is not { } patrol)
                continue;
            patrol.SetPatrolPoints(round);
            patrol.SetPatrolSpeedRate(action.PatrolSpeedPercent);
            patrol.SetPatrolTalk(action.TalkContent);
        }
    }

    /// <summary>
    /// Starts the delay of the groups that follow the actor's group. Each is moved out of
    /// mTimeActions, so further members who join can't start it twice.
    /// </summary>
    public void onEnemyJoinFight(ActorBase actor)
    {
        if (Rules.IsOneGroupAtATime && !curGroupMonsterInSurvive.Contains(actor))
            return;
        foreach (var group in mTimeActions.FindAll(group => group.SrcGroupID == actor.dungeonGroup))
        {
            mTimeActions.Remove(group);
            mTimeActionList.Add(new TimeActionStruct(Now + group.TimeDelay, group));
            if (!Rules.IsOneGroupAtATime)
                continue;
            // With the group forgotten, its other members fail the check at the top, and only one
            // follower is started until createArmy fills the list again.
            curGroupMonsterInSurvive.Clear();
            break;
        }
    }

    public void onMonitorEnemyLoseLife(ActorBase actor)
    {
        var share = (float)actor.Info.Life / actor.Info.MaxLife;
        // Thresholds are ten-thousandths: with MonsterHP 3000, a monster at 250 of 1000 life has a
        // share of 0.25, which is below 0.3, so the group comes. One heavy blow can release
        // several groups. FindAll returns a list of its own, which allows the removal inside the
        // loop.
        foreach (var group in mMonsterHpActions.FindAll(group => group.MonsterID == actor.Info.ID && share <= group.MonsterHP / 10000f))
        {
            mMonsterHpActions.Remove(group);
            createArmy(ActorType.AT_Enemy, group.GroupID, group.Monsters);
        }
    }

    /// <summary>A monster has stepped out of the effect that announced it.</summary>
    public void onTriggerMonsterCreate(ActorBase actor)
    {
        if (IsAnnounced(actor.Info.ID))
            Announce(actor);
        onTriggerMonsterCreateByID(actor.Info.ID);
    }

    public void onEnterTrap(int nTripID, ActorBase actor)
    {
        // Multiplied as long, because the product can exceed an int: 1,000,000 life at 2500 gives
        // 2,500,000,000, and after the division 250,000 damage. A trap without an entry does
        // nothing.
        if (mDungeonTrapDict.TryGetValue(nTripID, out var percent))
            actor.onHit(null, -1, false, (int)((long)actor.Info.MaxLife * percent / 10000), false, false, 1, true);
    }

    /// <summary>The picture that explains the boss who still stands; none without one.</summary>
    internal int? LessonOfBoss => MonsterGuideSet.Instance.MonsterGuides.Values
        .FirstOrDefault(guide => mMonstersDict.Values.Any(monster => monster is { mIsBoss: true, mIsAlive: true } && monster.Info.ID == guide.MonsterID))?.ImageID;

    /// <summary>What the boss who still stands has left, as the player reads it; none without one.</summary>
    internal string? LifeOfBoss => mMonstersDict.Values.FirstOrDefault(static monster => monster is { mIsBoss: true, mIsAlive: true }) is { Info: var boss }
        ? $"{CardTemplateSet.Instance.getCardTemplate(boss.ID).Name} had {Math.Ceiling(100d * boss.Life / boss.MaxLife)}% HP left." : null;

    /// <summary>Which of the script's groups is fought, as the player reads it; empty where there is only one.</summary>
    internal string GroupOfScript
    {
        get
        {
            // The current step is included. With the steps DAMonster, another kind, DAMonster,
            // DAQMonster and mCurActionStep 2, this gives group 2 of 3.
            var (met, all) = (CountGroups(mDungeonActionList.Take(mCurActionStep + 1)), CountGroups(mDungeonActionList));
            return all > 1 ? $"That was enemy group {met} of {all}." : "";

            static int CountGroups(IEnumerable<Dungeon.Action> steps) => steps.Count(static step => step is DAMonster or DAQMonster);
        }
    }

    /// <summary>
    /// An unknown group is only logged; the caller still gets a GroupPlaces for it.
    /// </summary>
    internal GroupPlaces PlacesOf(int group, int first = 0)
    {
        if (!mMonsterPoints.ContainsKey(group))
            Log.Error($"The map has no places for group {group}");
        return new GroupPlaces(this, group, first);
    }

    /// <summary>
    /// Looks the cards up one by one as the caller loops. A monster without a card, or a battle
    /// without data, is logged and skipped, so fewer cards than monsters can come out.
    /// </summary>
    internal static IEnumerable<Card> CardsOf(IEnumerable<Monster> monsters)
    {
        foreach (var monster in monsters)
        {
            if (Global.battleData?.Monsters.GetValueOrDefault(monster.CardID) is { } card)
                yield return card;
            else
                Log.Error($"The battle has no monster {monster.CardID}");
        }
    }

    /// <summary>
    /// Returns null when no actor could be made; callers then skip the monster. Entering it in a
    /// dictionary is left to them.
    /// </summary>
    internal static ActorBase? AddMonster(
        Card card, ActorInfo sheet, ActorType side, string rules, Vector3 position, Vector3 rotation, int group)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(card.ID);
        var monster = ActorManager.Instance.AddActor(
            row.ModelUrl, rules, $"{card.ID}", position, card.HalidomEffectState, sheet, row.IsHero, row.IsBoss, side, rotation, true, null, false);
        monster?.dungeonGroup = group;
        return monster;
    }

    /// <summary>Hides an enemy behind the effect that announces it.</summary>
    internal static ActorCreate LetAppear(ActorBase enemy, Vector3 place)
    {
        enemy.Object.SetActive(false);
        var effect = Spawner("EnemyCreate", place);
        effect.createEnemy(enemy, 1.5f, false);
        return effect;
    }

    /// <summary>
    /// Unlike createArmy, this ignores the sight and the AI of the rules, and shows a picture at
    /// once instead of waiting for talk to end.
    /// </summary>
    private void CallMonsters(DATrigger trigger)
    {
        var places = PlacesOf(trigger.GroupID);
        foreach (var card in CardsOf(trigger.Monsters))
        {
            var (position, rotation) = places.Next();
            if (AddMonster(card, new ActorInfo(card, MapType.MT_Dungeon), ActorType.AT_Enemy, "AIHeroDungeon", position, rotation, trigger.GroupID) is not { } monster)
                continue;
            mTriggerMonsterDict[monster.Object.Id] = monster;
            if (IsAnnounced(card.ID))
                Announce(monster);
            else if (PictureOf(card.ID) is { } picture)
                GameManager.Instance.mFightUI?.showMonsterGuide(picture);
        }
    }

    private void BringDueGroups()
    {
        // The index moves on only past groups that still wait, since removal shifts the next one
        // into its place. At Now 7, times 5, 9, 6 send the first and third and keep the second. A
        // time equal to Now still waits.
        for (var i = 0; i < mTimeActionList.Count;)
        {
            if (mTimeActionList[i].time >= Now)
            {
                i++;
                continue;
            }

            var group = mTimeActionList[i].action;
            mTimeActionList.RemoveAt(i);
            createArmy(ActorType.AT_Enemy, group.DstGroupID, group.Monsters);
        }
    }

    /// <summary>The picture that explains a monster to a player who hasn't met it; none for others.</summary>
    private int? PictureOf(int card)
    {
        // Asking has effects: a match sets showedGuide and may write the file. Call this only when
        // the picture will be used.
        if (showedGuide || MonsterGuideSet.Instance.getMonsterGuide(Global.curDungeonID) is not { } guide || guide.MonsterID != card)
            return null;
        showedGuide = true;
        var met = PlayerFile.Read(MetMonstersFile) ?? "";
        // Compares whole entries, so card 12 isn't taken as met because 112 is listed.
        if (met.Split(' ').Contains($"{card}"))
            return null;
        PlayerFile.Write(MetMonstersFile, $"{met} {card}");
        return guide.ImageID;
    }

    /// <summary>Shows how to answer an enemy, after what he has to say.</summary>
    private void Explain(int picture)
    {
        if (mTriggerActionList.Count == 0)
            GameManager.Instance.mFightUI?.showMonsterGuide(picture);
        else
            Battle.Current?.Run(ShowWhenSaid());

        IEnumerator<Wait?> ShowWhenSaid()
        {
            // The fight window may not be open yet when the talk ends, so it is waited for as
            // well.
            yield return Wait.Until(() => mTriggerActionList.Count == 0 && !IsHeldUp && GameManager.Instance.mFightUI is not null);
            GameManager.Instance.mFightUI?.showMonsterGuide(picture);
        }
    }

    /// <summary>
    /// Turns false once the battle is decided, so a boss who steps out later gets no entrance.
    /// </summary>
    private bool IsAnnounced(int card) => Errand.AnnouncesBosses && !IsDecided &&
        CardTemplateSet.Instance.getCardTemplate(card) is { IsBoss: true, IsHero: true, ModelUrl: not "heroes/Wuddle" };

    private void Announce(ActorBase boss)
    {
        // Settled before the wait; -1 tells the screen that there is no picture.
        var picture = PictureOf(boss.Info.ID) ?? -1;
        Battle.Current?.Run(ShowEntrance());

        IEnumerator<Wait?> ShowEntrance()
        {
            // Some bosses have something to say first.
            yield return Wait.Until(() => !IsHeldUp);
            // The boss may have died during the wait; then the entrance is dropped.
            if (boss.mIsAlive && GameManager.Instance.mFightBossWarningUI is { } screen)
                yield return Battle.Current?.Run(screen.showBossWarning(boss, picture));
        }
    }
}

/*
 * Brings the living cards of the team onto the field and follows them until they fall. PlaceTeam
 * sends them; arrivals are reported to onActorCreated, which counts mTeamActorCount down and opens
 * the fight at zero. Deaths come in through onActorDestroied, which takes the unit out of its
 * dictionary and then passes control on, ends the battle or continues the script.
 * LoseWithoutHeroes judges by mTeamRoles and mTeamActorCount together, so whoever sends a hero
 * must raise the count and his arrival, or its failure, must lower it.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The player's heroes: how they come, fall and are replaced.
public sealed partial class DungeonManager
{
    private const int MostHeroes = 3;

    /// <summary>The seconds before a guild's fight with its boss.</summary>
    private const double GuildPause = 6;

    /// <summary>
    /// Offsets are added to the place as they are, without being turned by the rotation. PlaceTeam
    /// indexes this directly, so it can place five at most, while InFormation wraps around: place 5
    /// stands where place 0 does.
    /// </summary>
    private static readonly Vector3[] formation = [default, new(-2, 0, -2.5f), new(2, 0, -2.5f), new(-4, 0, -3.5f), new(4, 0, -3.5f)];

    /// <summary>The player's heroes by the ids of their scene objects, in the order in which they came.</summary>
    public OrderedDictionary<int, ActorBase> mTeamRoles { get; } = [];

    /// <summary>The heroes that are still to come.</summary>
    public int mTeamActorCount { get; private set; }

    /// <summary>The cards of the heroes that were sent to the field.</summary>
    public List<int> mCreatingActorID { get; } = [];

    /// <summary>Who is held at which group's place; none for a place that nobody was put at.</summary>
    public OrderedDictionary<int, ActorBase?> mTrapPlayerPoints { get; } = [];

    /// <summary>
    /// Card ids, kept because a fallen hero is no longer in mTeamRoles when NoteLives writes the
    /// cards.
    /// </summary>
    private readonly HashSet<int> fallen = [];

    /// <summary>One of the player's heroes has died.</summary>
    public bool mIsSelfHeroDead { get; private set; }

    /// <summary>One of the player's side has died.</summary>
    public bool hasHeroDead { get; private set; }

    public bool mIsHealed { get; set; }

    /// <summary>Where the last of the player's heroes fell.</summary>
    public Vector3 mEndlessTowerAllDeadPos { get; private set; }

    public IDictionary<int, ActorBase> TeamRoles => mTeamRoles;

    /// <summary>
    /// Filtered anew at each use, by the life written on the card. A hero who fell in this battle
    /// still passes until NoteLives has set his card to 0.
    /// </summary>
    private static IEnumerable<Card> LivingCards => Global.battleData?.Team.Where(static card => card.CurLife > 0) ?? [];

    /// <summary>Where a hero of a team stands, from its first.</summary>
    internal static Vector3 InFormation(int place) => formation[place % formation.Length];

    public void EnterDungeonCreateHero(int nStartPoint) => Rules.EnterDungeonCreateHero(nStartPoint);

    /// <summary>Brings those who live to the numbered place.</summary>
    internal void PlaceTeam(int nStartPoint, int most = MostHeroes) => PlaceTeam(mDungeonPoints[nStartPoint], mDungeonRotations[nStartPoint], most);

    internal void PlaceTeam(Vector3 place, Vector3 rotation, int most = MostHeroes)
    {
        var heroes = LivingCards.Take(most).ToList();
        // Cards and count are noted before the first hero is sent, because each arrival lowers the
        // count, and a zero with nobody on the field means defeat.
        mCreatingActorID.AddRange(heroes.Select(static card => card.ID));
        mTeamActorCount = heroes.Count;
        for (var i = 0; i < heroes.Count; i++)
        {
            // The first hero is the player's own and is never held. A held one is put on the map
            // directly instead of being sent, so he is taken off the count here: three heroes with
            // one held leave two to wait for.
            if (i > 0 && Hold(heroes[i]))
                mTeamActorCount--;
            else
                Send(heroes[i], place + formation[i], rotation, isOwn: i == 0);
        }

        // Catches a team in which no card has life left: nobody was sent, so no arrival would ever
        // end the battle.
        LoseWithoutHeroes();
    }

    public void onActorCreated(ActorBase? actor)
    {
        // Lowered even if the actor could not be made, so that one failure does not keep the fight
        // from beginning.
        mTeamActorCount--;
        if (actor is not null)
        {
            bossDeathPoint = actor.Object.Position;
            Rules.onActorCreated(actor);
        }

        if (mTeamActorCount == 0)
            ShowBeginning();
        // A battle that is already decided must not be put back into preparation by a late
        // arrival.
        if (!IsDecided)
            (dungeonState, mDungeonPrepareTime) = (DungeonState.DS_Prepare, Now + 0.5);
        LoseWithoutHeroes();
    }

    public void onChangeOneEndlessMember(Vector3 deadpos, ActorType deadActorType, string oldActorName)
    {
        if (deadActorType is not (ActorType.AT_Self or ActorType.AT_Friend))
            return;
        hasHeroDead = true;
        // Takes the first living card that was not sent yet. With reserves and a living team of
        // five, of whom three were sent, the first death brings the fourth, the next the fifth,
        // and a third death nobody.
        if (!Errand.HasReserves || LivingCards.FirstOrDefault(card => !mCreatingActorID.Contains(card.ID)) is not { } reserve)
            return;
        // Noted at once, not on arrival: a second death in between would otherwise pick the same
        // card, and the battle could be lost while the reserve is on his way.
        mCreatingActorID.Add(reserve.ID);
        mTeamActorCount++;
        Spawner("ActorCreate", deadpos).createEndlessOtherActor(
            reserve.HalidomEffectState, reserve.ID, CardTemplateSet.Instance.getCardTemplate(reserve.ID).ModelUrl, Rules.HeroAI(false),
            new ActorInfo(reserve, MapType.MT_Dungeon), deadpos, default, oldActorName);
    }

    public void onEndlessTowerChangeActorCreated(string oldActorName, ActorBase? actor)
    {
        mTeamActorCount--;
        if (actor is not null)
        {
            // The old name tells whose icon the newcomer takes over. He gets control only if there
            // is no main character at this moment.
            GameManager.Instance.mFightUI?.ChangeHeadIcon(oldActorName, actor);
            if (mainCharacter is null)
                HandControlTo(actor);
        }

        LoseWithoutHeroes();
    }

    /// <summary>Battles over towers count the heroes that fall.</summary>
    public void checkHeroDead(int instanceID, ActorBase? killer)
    {
        if (Battle.Current?.Towers is not { } towers)
            return;
        // The unit is looked up by id, so this has to run before onActorDestroied removes it from
        // the dictionaries.
        if (mTeamRoles.TryGetValue(instanceID, out var hero))
            towers.onSelfHeroDead(hero, killer);
        else if (mMonstersDict.TryGetValue(instanceID, out var enemy) && enemy.IsHero)
            towers.onEnemyHeroDead(enemy, killer);
    }

    /// <summary>Lets all of the player's heroes die.</summary>
    public void KillTeams()
    {
        // Goes over a copy, since a death removes the hero from mTeamRoles, and changing a
        // dictionary while it is enumerated throws.
        foreach (var hero in mTeamRoles.Values.ToArray())
            hero.KillSelfWhenDungeonOver();
    }

    /// <summary>A unit has died, whoever it was.</summary>
    [Hears(nameof(ActorManager.Instance.OnActorDestroied))]
    private void onActorDestroied(int instanceID)
    {
        // Acts only when the unit that died was the last of this dictionary; deaths of others,
        // with the dictionary empty, do not release anything again.
        if (mTriggerMonsterDict.Remove(instanceID) && mTriggerMonsterDict.Count == 0)
            ReleaseFought();

        if (mTeamRoles.Remove(instanceID, out var hero))
        {
            OnHeroFell(hero);
        }
        else if (mMonstersDict.Remove(instanceID, out var monster))
        {
            bossDeathPoint = monster.Object.Position;
            // The type pattern covers both kinds of group, so the field must be empty for either.
            // During other actions the last monster's death does not move the script on.
            if (mMonstersDict.Count == 0 && mCurAction is Dungeon.DAMonster or Dungeon.DAQMonster)
                DoNextAction();
        }
    }

    /// <summary>Lets somebody appear at a place.</summary>
    internal static ActorCreate Spawner(EffectName effect, Vector3 at) => SpawnEffect(effect, at).GetOrAdd<ActorCreate>();

    private static SceneObject SpawnEffect(EffectName name, Vector3 at)
    {
        // If there is no such effect, a bare object of that name takes its place, so that Spawner
        // still has something to carry its ActorCreate.
        var effect = GameManager.Instance.getEffect(name.Text)?.Clone(Battle.Root) ?? new SceneObject(name.Text, Battle.Root);
        effect.SetActive(true);
        effect.Position = at;
        return effect;
    }

    private void Send(Card card, Vector3 at, Vector3 rotation, bool isOwn) =>
        Spawner("ActorCreate", at).createActor(
            card.HalidomEffectState, card.ID, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, isOwn ? "" : Rules.HeroAI(false),
            new ActorInfo(card, MapType.MT_Dungeon), at, rotation, isOwn);

    /// <summary>Puts a hero where the script holds one until the others come.</summary>
    private bool Hold(Card card)
    {
        // The explicit default of -1 marks that no place is free. The ordinary default would have
        // key 0, which passes for a group.
        if (mTrapPlayerPoints.FirstOrDefault(static place => place.Value is null, new(-1, null)) is not { Key: >= 0 and var group })
            return false;
        var row = CardTemplateSet.Instance.getCardTemplate(card.ID);
        var (position, rotation) = new GroupPlaces(this, group).Next();
        var hero = ActorManager.Instance.AddActor(
            row.ModelUrl, Rules.HeroAI(false), $"{card.ID}", position, card.HalidomEffectState, new ActorInfo(card, MapType.MT_Dungeon), row.IsHero, row.IsBoss,
            ActorType.AT_Friend, rotation, true, null, false);
        // The place stays free and PlaceTeam sends the hero in the usual way instead.
        if (hero is null)
            return false;
        hero.mTraped = true;
        mTrapPlayerPoints[group] = hero;
        return true;
    }

    private void Free(int group)
    {
        if (mTrapPlayerPoints.Remove(group, out var hero) && hero.Exists())
            hero.mTraped = false;
    }

    /// <summary>All heroes are there.</summary>
    private void ShowBeginning()
    {
        var battle = Battle.Current!;
        if (mainCharacter is null && mTeamRoles.Count > 0)
            HandControlTo(mTeamRoles.GetAt(0).Value);
        if (battle.GuildDungeon is { } fight)
        {
            Global.restartBattleRecord();
            fight.Begin(battle);
            battle.Run(WaitForTheGuild(battle));
        }

        // While a story is told, the fight is not shown from here.
        if (IsStoryTold)
            return;
        ShowFight();
        if (mGatherInfoCount > 0 && GameManager.Instance.mFightUI is { } screen)
            battle.Run(screen.showSpecialQuest());
    }

    private IEnumerator<Wait?> WaitForTheGuild(Battle battle)
    {
        // The pause lasts across the wait and is disposed when the routine goes on after six
        // seconds, or when its enumerator is disposed early.
        using var pause = battle.Pause(battle);
        yield return Wait.Seconds(GuildPause);
    }

    /// <summary>Writes on the cards of the team what everybody has left. Who never came in has what he brought.</summary>
    public List<Card> NoteLives()
    {
        foreach (var card in LivingCards.ToArray())
        {
            // A fallen hero gets 0, one on the field what he has left, and a reserve who never
            // came keeps his value. Cards that were at 0 before are not touched, but are in the
            // returned team.
            if (fallen.Contains(card.ID))
                card.CurLife = 0;
            else if (mTeamRoles.Values.FirstOrDefault(hero => hero.Info.ID == card.ID) is { } hero)
                card.CurLife = hero.Info.CardLife();
        }

        return Global.battleData?.Team ?? [];
    }

    private void OnHeroFell(ActorBase hero)
    {
        fallen.Add(hero.Info.ID);
        mIsSelfHeroDead = true;
        mEndlessTowerAllDeadPos = hero.Object.Position;
        // Such rules neither pass control on nor lose the battle here; the fall has been noted all
        // the same.
        if (Rules.BringsHeroesBack)
            return;
        // The fallen hero is already out of mTeamRoles, so index 0 is the earliest of those who
        // are left.
        if (hero.mType == ActorType.AT_Self && mTeamRoles.Count > 0)
            HandControlTo(mTeamRoles.GetAt(0).Value);
        LoseWithoutHeroes();
    }

    private void LoseWithoutHeroes()
    {
        // A hero on his way still counts: if the last one falls while a reserve is coming, the
        // count is 1 and the battle goes on. Should the reserve fail to appear, it drops to 0 and
        // this is asked again.
        if (mTeamRoles.Count == 0 && mTeamActorCount <= 0 && !Rules.BringsHeroesBack)
            Decide(isWon: false);
    }

    internal static void HandControlTo(ActorBase hero)
    {
        ActorManager.Instance.GiveToPlayer(hero);
        hero.mType = ActorType.AT_Self;
        hero.setSelfCircle();
        // Without automatic fighting the hero's AI component is removed, so that it does not steer
        // him beside the player. With it the component stays.
        if (!Global.isAutoFight)
            hero.Get<AIOnCharacter>()?.Destroy();
        if (GameManager.Instance.mFightUI is not { } screen)
            return;
        screen.HitBtnEffect();
        screen.clearCurControl();
        screen.setMainActor(hero);
        screen.repositionHeadIcon();
        screen.updateSkillBtns();
    }
}

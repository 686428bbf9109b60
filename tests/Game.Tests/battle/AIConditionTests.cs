/*
 * Asks CheckCondition directly whether a rule's condition holds, so no AI has to act for an
 * answer. The constructor sets up a small battle with the AI switched off, and the table gives a
 * condition, its number and a situation in words. The test method turns the words into a change in
 * that battle and compares the answer. xUnit builds a new instance for each row, so what one row
 * changes does not reach the next.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static Game.AIDefine;
using static Game.AIDefine.AIConditionElementType;

namespace Game.Tests;

/// <summary>Every condition that a rule can name, once where it holds and once where it just does not.</summary>
public sealed class AIConditionTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase self;
    private readonly ActorBase friend;
    private readonly ActorBase soldier;
    private readonly ActorBase target;
    private readonly ActorBase tower;
    private readonly AIOnCharacter ai;
    /// <summary>
    /// Serves as both the left and the right towers. The dungeon is handed the list while it is
    /// empty, so the tower rows rely on later additions being seen.
    /// </summary>
    private readonly List<SceneObject> towers = [];

    public AIConditionTests()
    {
        // The places below fix the distances that the rows count on: the target is 5 from self,
        // the tower 9 from self but 4 from the target, and the soldier about 5.4 from the target.
        self = arena.Dummy("Axe", ActorType.AT_Friend, Vector3.Zero);
        friend = arena.Dummy("Lina", ActorType.AT_Friend, new Vector3(2, 0, 0));
        soldier = arena.Dummy("footman", ActorType.AT_Friend, new Vector3(-2, 0, 0));
        soldier.mIsHero = false;
        target = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(0, 0, 5));
        tower = arena.Place<DungeonTower>("tower", ActorType.AT_EnemyTower, new Vector3(0, 0, 9));
        ai = arena.Free(self, "AIHeroArena");
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>([], ("mLeftTower", towers), ("mRightTower", towers));
        // With the AI on, self could walk or fight during the second that follows and spoil the
        // distances. Retreat turns it on again.
        Global.OpenAI = false;
        arena.Advance(1);
    }

    /// <summary>
    /// Situations are words because a static table cannot reach the units of an instance. Life is
    /// compared in percent of 1000, so 30 means 300. For self that limit is strict: 300 is neither
    /// less nor more. For the unit looked at it is included: 300 passes both ways. The tower counts
    /// as an enemy but not as an enemy hero, and a self that flees is not counted among the
    /// friendly heroes.
    /// </summary>
    public static TheoryData<AIConditionElementType, int, string, bool> Cases => new()
    {
        { AICE_ANYONE, 0, "", true },
        { AICE_SELF_LESS_THAN_HP, 30, "self 299", true }, { AICE_SELF_LESS_THAN_HP, 30, "self 300", false },
        { AICE_SELF_MORE_THAN_HP, 30, "self 301", true }, { AICE_SELF_MORE_THAN_HP, 30, "self 300", false },
        { AICE_WHEN_CASTING, 0, "", false },
        { AICE_ISHERO, 0, "", true }, { AICE_ISHERO, 0, "is soldier", false }, { AICE_ISHERO, 0, "is tower", false },
        { AICE_SELF_BE_ATTACKING_BY_TOWER, 0, "tower hits self", true }, { AICE_SELF_BE_ATTACKING_BY_TOWER, 0, "tower hits target", false },
        { AICE_LESS_THAN_HP, 30, "target 300", true }, { AICE_LESS_THAN_HP, 30, "target 301", false },
        { AICE_MORE_THAN_HP, 30, "target 300", true }, { AICE_MORE_THAN_HP, 30, "target 299", false },
        { AICE_LESS_ENEMY_AROUND, 3, "", true }, { AICE_LESS_ENEMY_AROUND, 2, "", false },
        { AICE_MORE_ENEMY_AROUND, 1, "", true }, { AICE_MORE_ENEMY_AROUND, 2, "", false },
        { AICE_SELF_NO_LOSE_LIFE, 2, "quiet", true }, { AICE_SELF_NO_LOSE_LIFE, 4, "quiet", false },
        { AICE_SELF_IS_ESCAPING, 0, "self flees", true }, { AICE_SELF_IS_ESCAPING, 0, "target flees", false },
        { AICE_LESS_ENEMY_HERO_AROUND, 2, "", true }, { AICE_LESS_ENEMY_HERO_AROUND, 1, "", false },
        { AICE_MORE_ENEMY_HERO_AROUND, 0, "", true }, { AICE_MORE_ENEMY_HERO_AROUND, 1, "", false },
        { AICE_LESS_OR_EQUAL_FRIEND_HERO_AROUND, 1, "", false }, { AICE_LESS_OR_EQUAL_FRIEND_HERO_AROUND, 1, "self flees", true },
        { AICE_MORE_OR_EQUAL_FRIEND_HERO_AROUND, 2, "", true }, { AICE_MORE_OR_EQUAL_FRIEND_HERO_AROUND, 2, "self flees", false },
        { AICE_SELF_RANGED, 0, "reach 4.1", true }, { AICE_SELF_RANGED, 0, "reach 4", false },
        { AICE_SELF_MELEE, 0, "reach 4", true }, { AICE_SELF_MELEE, 0, "reach 4.1", false },
        { AICE_SELF_FIGHT_STATE, 0, "", false }, { AICE_SELF_FIGHT_STATE, 0, "fights", true },
        { AICE_IS_BUILDING, 0, "is tower", true }, { AICE_IS_BUILDING, 0, "", false },
        { AICE_IS_NOT_SOLDIER, 0, "is tower", true }, { AICE_IS_NOT_SOLDIER, 0, "", true }, { AICE_IS_NOT_SOLDIER, 0, "is soldier", false },
        { AICE_BE_ATTACKING_BY_TOWER, 0, "tower hits target", true }, { AICE_BE_ATTACKING_BY_TOWER, 0, "tower hits self", false },
        { AICE_IS_PLAYER, 0, "target steered", true }, { AICE_IS_PLAYER, 0, "self steered", false },
        { AICE_SELF_IS_PLAYER, 0, "self steered", true }, { AICE_SELF_IS_PLAYER, 0, "target steered", false },
        { AICE_LESS_HP_FRIEND_HERO_AROUND, 51, "self 500", true }, { AICE_LESS_HP_FRIEND_HERO_AROUND, 50, "self 500", false },
        { AICE_LESS_HP_FRIEND_HERO_AROUND, 100, "alone", false },
        { AICE_IS_SOLDIER, 0, "is soldier", true }, { AICE_IS_SOLDIER, 0, "", false }, { AICE_IS_SOLDIER, 0, "is tower", false },
        { AICE_IS_ESCAPING, 0, "target flees", true }, { AICE_IS_ESCAPING, 0, "self flees", false },
        { AICE_IS_STUN, 0, "stunned", true }, { AICE_IS_STUN, 0, "", false },
        { AICE_NO_TOWER_NEAR, 5, "has tower", true }, { AICE_NO_TOWER_NEAR, 4, "has tower", false }, { AICE_NO_TOWER_NEAR, 5, "", false },
        { AICE_NO_TOWER_NEAR, 5, "sees tower", false },
        { AICE_MORE_FRIEND_AROUND, 2, "", true }, { AICE_MORE_FRIEND_AROUND, 3, "", false },
        { AICE_LESS_FRIEND_AROUND, 4, "", true }, { AICE_LESS_FRIEND_AROUND, 3, "", false },
        { AICE_SELF_IS_GO_AWAY_FROM_TOWER, 0, "left tower", true }, { AICE_SELF_IS_GO_AWAY_FROM_TOWER, 0, "", false },
        { AICE_IS_BOSS, 0, "target leads", true }, { AICE_IS_BOSS, 0, "self leads", false },
        { AICE_RUNE_AROUND, 0, "", false }, { AICT_COUNT, 0, "", false }, { (AIConditionElementType)99, 0, "", false },
    };

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// Applies the situation and asks at once, with no frame in between except in Retreat. An empty
    /// situation splits into one empty word, which matches no case and leaves the battle as it was
    /// built; a misspelt one could pass in the same silent way.
    /// </summary>
    [Theory]
    [MemberData(nameof(Cases))]
    public void AConditionHoldsWhenItShould(AIConditionElementType type, int number, string situation, bool holds)
    {
        var looked = target;
        List<ActorBase> friends = [self, friend, soldier];
        switch (situation.Split(' '))
        {
            case ["self", "flees"]:
                self.IsEscaping = true;
                break;
            case ["target", "flees"]:
                target.IsEscaping = true;
                break;
            case ["self", "steered"]:
                self.mType = ActorType.AT_Self;
                break;
            case ["target", "steered"]:
                target.mType = ActorType.AT_Self;
                break;
            case [var whom, "leads"]:
                (whom == "self" ? self : target).mIsBoss = true;
                break;
            // Any second word is taken as a life here, so flees, steered and leads must be matched
            // earlier; "self leads" would otherwise reach int.Parse and throw.
            case ["self", var life]:
                self.Info.Life = int.Parse(life);
                break;
            case ["target", var life]:
                target.Info.Life = int.Parse(life);
                break;
            case ["reach", var reach]:
                self.Info.AttackRange = float.Parse(reach, System.Globalization.CultureInfo.InvariantCulture);
                break;
            case ["is", "soldier"]:
                looked = soldier;
                break;
            case ["is", "tower"]:
                looked = tower;
                break;
            case ["tower", "hits", var whom]:
                (whom == "self" ? self : target).SetAttackedByTowerState();
                break;
            case ["quiet"]:
                // Puts the last loss of life 3 seconds back, so a demand for 2 quiet seconds is
                // met and one for 4 is not.
                self.preLoseLifeTime = (float)arena.Runtime.Clock.Time - 3;
                break;
            case ["fights"]:
                self.TrySetTarget(target);
                break;
            case ["alone"]:
                friends = [];
                break;
            case ["stunned"]:
                target.Add<stunsState>();
                break;
            case ["has", "tower"]:
                // The condition holds when a tower is nearer to the unit looked at than the
                // number, whatever its name suggests: 4 is below 5 but not below 4. The soldier
                // comes first and is too far off at 5.4, so the search must go on past it.
                towers.AddRange([soldier.Object, tower.Object]);
                break;
            case ["sees", "tower"]:
                // A tower is not near itself, although its distance would be 0.
                looked = tower;
                towers.Add(tower.Object);
                break;
            case ["left", "tower"]:
                Retreat();
                break;
        }

        Assert.Equal(holds, ai.CheckCondition(self, looked, new AIConditionElement(type, number, 7), [looked], [target, tower], friends));
    }

    /// <summary>
    /// Makes self really retreat, as no field is set for it here. The text is an empty heading line
    /// and one rule with distance 9, action 8 and no conditions. The rule has to be loaded and the
    /// AI switched on before time passes, or nothing would carry it out.
    /// </summary>
    private void Retreat()
    {
        ai.OnLoadAIConfig("", "", "\n0\t9\t8\t0\t0", "");
        Global.OpenAI = true;
        arena.Advance(0.1);
    }
}

using System.Numerics;
using ClientCore;
using Engine;
using Game;
using World;

namespace Bench;

/// <summary>
/// Flat ground on which one fight follows the other, without a window. Everybody acts by himself, as in the arena. Grounds
/// on several threads don't disturb each other, and the same fights in the same order end the same.
/// </summary>
public sealed class FightingGround : IDisposable
{
    /// <summary>In seconds.</summary>
    private const int LongestFight = 180;

    private const float Distance = 5;
    private const float Gap = 2.2f;

    private readonly Chance chance = new();
    private readonly Runtime runtime;
    private readonly int objects;

    /// <param name="content">The folder with the game's content, as it is written by hand.</param>
    /// <param name="tables">Who the heroes are.</param>
    public FightingGround(string content, Tables tables)
    {
        runtime = new Runtime(new RuntimeOptions { FailFast = true, Random = chance });
        GameContent.Open(content);
        GameContent.ReadLibraries();
        Tables.Current = tables;
        Global.settingBundles = runtime.Single<Packages>().Load("settings").Package;
        AIFactory.Instance.loadConfig(Global.getSettingsData("HerosAIPath"));
        new SceneObject("ground") { SurvivesScenes = true }.Add(new GroundCollider { Size = new Vector2(100, 100) });
        SceneManager.Instance.mMapType = MapType.MT_Dungeon;
        Global.isAutoFight = true;
        GameObjectPoolMgr.Instance.ReleaseAll();
        objects = runtime.Roots.Sum(CountOf);
    }

    /// <param name="heroes">The rows of those who fight, the first half against the second.</param>
    public HeroFight Fight(int[] heroes, Growth growth, int seed)
    {
        chance.Begin(seed);
        var battle = Battle.Begin();
        var beginning = runtime.Clock.Time;
        HeroDeeds[] deeds = [.. heroes.Select(static _ => new HeroDeeds())];
        int? winner = null;
        string? failure = null;
        try
        {
            var units = Meet(heroes, growth);
            battle.mainCharacter = units[0].Object;
            battle.Told += deed =>
            {
                if (Array.IndexOf(units, deed.Actor) is >= 0 and var index)
                    deeds[index].Note(deed);
            };
            while (winner is null && runtime.Clock.Time < beginning + LongestFight)
            {
                runtime.Advance();
                winner = !Stands(units.AsSpan(units.Length / 2)) ? 0 : !Stands(units.AsSpan(0, units.Length / 2)) ? 1 : null;
            }

            failure = winner is null ? "comes to no end" : null;
            battle.End();
            ActorManager.Instance.removeAllActor();
            runtime.Advance();
            if (runtime.Roots.Sum(CountOf) is var left && left > objects)
                failure ??= $"leaves {left - objects} objects behind";
        }
        catch (Exception e)
        {
            failure = $"breaks off: {e}";
        }

        return new HeroFight(heroes, deeds, winner, runtime.Clock.Time - beginning, failure);
    }

    public void Dispose() => runtime.Dispose();

    private static ActorBase[] Meet(int[] heroes, Growth growth)
    {
        Card[] cards = [.. heroes.Select(growth.Make)];
        Global.battleData = new BattleData();
        BattleSetup.AddSkills(Global.battleData.Skills, cards);
        return [.. cards.Select((card, index) => Place(card, index, cards.Length / 2))];
    }

    private static ActorBase Place(Card card, int index, int teamSize)
    {
        var model = CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl;
        GameObjectPoolMgr.Instance.Prepare(model, Path.GetFileName(model));
        var isFirstTeam = index < teamSize;
        var place = new Vector3((index % teamSize - (teamSize - 1) / 2f) * Gap, 0, Distance);
        var unit = ActorManager.Instance.AddActor(
            model, "AIHeroArena", card.Name, isFirstTeam ? -place : place, -1, new ActorInfo(card, MapType.MT_Dungeon), true, false,
            index == 0 ? ActorType.AT_Self : isFirstTeam ? ActorType.AT_Friend : ActorType.AT_Enemy, null)
            ?? throw new InvalidOperationException($"There is no unit {model}.");
        unit.LookAtTarget(unit.Object.Position with { Z = 0 });
        return unit;
    }

    private static int CountOf(SceneObject obj) => 1 + obj.Children.Sum(CountOf);

    private static bool Stands(ReadOnlySpan<ActorBase> team)
    {
        foreach (var unit in team)
        {
            if (unit.mIsAlive)
                return true;
        }

        return false;
    }
}

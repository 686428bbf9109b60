using System.Numerics;
using ClientCore;
using Engine;
using Game;
using World;

namespace Bench;

/// <summary>
/// Flat ground, or a map, on which one fight follows the other, without a window. Everybody acts by himself, as in the arena. Grounds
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
    /// <param name="map">A map such as "map002"; none for flat ground.</param>
    /// <param name="share">Gives the game what others have read of the content already.</param>
    public FightingGround(string content, Tables tables, string? map = null, Action<Runtime>? share = null)
    {
        runtime = new Runtime(new RuntimeOptions { FailFast = true, Random = chance });
        share?.Invoke(runtime);
        GameContent.Open(content);
        GameContent.ReadLibraries();
        Tables.Current = tables;
        Global.settingBundles = runtime.Single<Packages>().Load("settings").Package;
        AIFactory.Instance.loadConfig(Global.getSettingsData("HerosAIPath"));
        if (map is null)
            new SceneObject("ground") { SurvivesScenes = true }.Add(new GroundCollider { Size = new Vector2(100, 100) });
        else
            Load(map);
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
            var units = Meet(heroes, growth, [.. heroes.Select((_, index) => PlaceOf(index, heroes.Length / 2))]);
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

    /// <summary>Lets heroes enter the battle that has begun.</summary>
    /// <param name="places">One for each.</param>
    public static ActorBase[] Meet(int[] heroes, Growth growth, IReadOnlyList<Vector3> places)
    {
        Card[] cards = [.. heroes.Select(growth.Make)];
        Global.battleData = new BattleData();
        BattleSetup.AddSkills(Global.battleData.Skills, cards);
        return [.. cards.Select((card, index) => Place(card, places[index], index, index < cards.Length / 2))];
    }

    private static Vector3 PlaceOf(int index, int teamSize)
    {
        var place = new Vector3((index % teamSize - (teamSize - 1) / 2f) * Gap, 0, Distance);
        return index < teamSize ? -place : place;
    }

    private static ActorBase Place(Card card, Vector3 place, int index, bool isFirstTeam)
    {
        var model = CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl;
        GameObjectPoolMgr.Instance.Prepare(model, Path.GetFileName(model));
        var unit = ActorManager.Instance.AddActor(
            model, "AIHeroArena", card.Name, place, -1, new ActorInfo(card, MapType.MT_Dungeon), true, false,
            index == 0 ? ActorType.AT_Self : isFirstTeam ? ActorType.AT_Friend : ActorType.AT_Enemy, null)
            ?? throw new InvalidOperationException($"There is no unit {model}.");
        unit.LookAtTarget(unit.Object.Position with { Z = 0 });
        return unit;
    }

    private void Load(string map)
    {
        for (var scene = runtime.Single<SceneLoader>().Load("map/" + map, map); !scene.IsOver;)
            runtime.Advance();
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

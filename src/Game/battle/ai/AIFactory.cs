using ClientCore;
using Engine;

namespace Game;

/// <summary>Gives units the behaviour that their kind of battle asks for. Some heroes have ways of their own.</summary>
public sealed partial class AIFactory
{
    private readonly Dictionary<string, SAIPath> mAIPathDict = [];

    public static AIFactory Instance => Runtime.Current.Single<AIFactory>();

    /// <summary>Takes over which heroes have rules of their own.</summary>
    public void loadConfig(string txt)
    {
        mAIPathDict.Clear();
        var table = new TabFile(txt);
        for (var row = 0; row < table.RowNum; row++)
        {
            if (table.getString(row, 0) is { Length: > 0 } hero)
                mAIPathDict[hero] = new SAIPath(Cell(row, 1), Cell(row, 2), Cell(row, 3), Cell(row, 4), Cell(row, 5, "CustomAI"));
        }

        string Cell(int row, int column, string otherwise = "") => table.getString(row, column, otherwise).Trim();
    }

    /// <summary>The name of the hero's own way to behave; empty without one.</summary>
    public string GetAIScriptClassName(string heroName) => mAIPathDict.GetValueOrDefault(heroName).AIScriptClassName ?? "";

    /// <summary>The hero's own rules for a kind of battle; empty without any.</summary>
    public string GetPath(string heroName, string ScriptName)
    {
        if (mAIPathDict.TryGetValue(heroName, out var own))
            return own.PathFor(ScriptName);
        Log.Warning($"No Hero AI Path Config!!   heroName={heroName}");
        return "";
    }

    /// <summary>Lets a unit behave in a way of that name, in place of another one.</summary>
    /// <returns>False when there is no such way.</returns>
    public bool AddAIScript(SceneObject actorobj, string ScriptName)
    {
        if (AIMode.Find(ScriptName) is not { } mode)
        {
            Log.Error($"There is no way to behave called {ScriptName}");
            return false;
        }

        if (actorobj.Get<AIOnCharacter>()?.Mode != mode)
            Replace(actorobj, mode);
        return true;
    }

    /// <summary>The same for a unit whose hero may have a way of its own.</summary>
    public bool AddAIScript(SceneObject actorobj, string ScriptName, ActorBase actor)
    {
        var hero = actor.Info.Name;
        if (GetAIScriptClassName(hero) is not { Length: > 0 } own || GetPath(hero, ScriptName) is not { Length: > 0 } rules)
            return AddAIScript(actorobj, ScriptName);
        if (AIMode.Find(own) is not { } mode)
        {
            Log.Error($"{hero} cannot behave like {own}: there is no such way");
            return AddAIScript(actorobj, ScriptName);
        }

        Replace(actorobj, mode).LoadAIConfig(rules);
        return true;
    }

    private static AIOnCharacter Replace(SceneObject obj, AIMode mode)
    {
        obj.Get<AIOnCharacter>()?.Destroy();
        return obj.Add(mode.MakeAI());
    }
}

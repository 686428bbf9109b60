using ClientCore;
using Engine;

namespace Game;

/// <summary>Gives units the behaviour that their kind of battle asks for.</summary>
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

    public void AddAIScript(SceneObject obj, string aiName, ActorBase actor)
    {
    }
}

using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Where each floor stands on a picture of the tower.</summary>
public sealed class UGUI_EndlessTowerBackgroundMapManager : Component
{
    public List<SPointInfo> mPointConfig { get; } = [];

    /// <summary>Makes the places known: floor, scale, x and y in each row. Once they are, others change nothing.</summary>
    public void LoadGuideConfig(string txt)
    {
        if (mPointConfig.Count > 0)
            return;
        var table = new TabFile(txt);
        for (var row = 0; row < table.RowNum; row++)
            mPointConfig.Add(new(table.getInteger(row, 0), table.getFloat(row, 1), new(table.getInteger(row, 2), table.getInteger(row, 3))));
    }

    public readonly record struct SPointInfo(int mFloor, float mfScale, Vector2 pos);
}

using Engine;

namespace Game;

// Who has won what of late. The newest lines stand at the end, which is where the list is.
public partial class UGUI_WheelOfFortuneUI
{
    private const int maxRecordsCount = 50;

    public ScrollView mRecordsView = null!;
    public GridLayout mRecordsGrid = null!;
    public SceneObject mRecordTemplate = null!;

    private readonly Queue<string> receivedNotices = [];
    private List<string> records = [];

    /// <summary>A line waits until the wheel stands: it may be about what that is going to show.</summary>
    [Hears]
    public void OnBroadcastTurntableRecord(string msg) => receivedNotices.Enqueue(msg);

    private void ShowNotices()
    {
        if (spin is not null || receivedNotices.Count == 0)
            return;
        ShowRecords([.. records, .. receivedNotices]);
        receivedNotices.Clear();
    }

    private void ShowRecords(List<string> lines)
    {
        records = [.. lines.TakeLast(maxRecordsCount)];
        UIManager.Instance.Fill(mRecordsGrid, mRecordTemplate, "record", records, static (Label row, string line) => row.Text = line);
        mRecordsView.NormalizedPosition = default;
    }
}

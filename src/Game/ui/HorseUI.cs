/*
 * Moves queued messages through a banner, one at a time. Show queues a text; OnStep moves the
 * label until it has left, then takes the next one. The flag xianshiWan links the two: true means
 * that the label is free for the next text.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The banner in which the messages of the server pass by, one after the other.</summary>
public sealed partial class HorseUI : UGUI_UIBase
{
    private const float Start = 557;
    private const float End = -100;
    private const float WayPerStep = 1.933f;

    private readonly Queue<string> strList = new();

    private Label horseText = null!;
    private Image mBg = null!;
    private float length;
    private bool xianshiWan;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mBg.SetActive(horseText.Text.Length + strList.Count > 0);
    }

    [Hears]
    public void onChat(
        int playerIndex, int level, int vipLevel, int headIconID, int battlePoint, int type, int channel, string uuid, string name,
        string guildName, string message)
    {
        if ((ChatTypes.Channel)channel is ChatTypes.Channel.C_Horse or ChatTypes.Channel.C_HorseAdvanced)
            Show(message);
    }

    /// <summary>Lets a message pass by, behind those that wait.</summary>
    public void Show(string message)
    {
        strList.Enqueue(message);
        mBg.SetActive(true);
        if (horseText.Text.Length > 0)
            return;
        // Reached only with an empty label. The flag makes the next step show the text at once,
        // rather than finish an empty pass.
        Place(Start);
        xianshiWan = true;
    }

    protected override void OnStep()
    {
        if (!xianshiWan)
            Move();
        // Not an else: Move may have set the flag just now, and the next text then follows in the
        // same step.
        if (xianshiWan)
            ShowNext();
    }

    private void Move()
    {
        var x = horseText.Object.LocalPosition.X;
        // With a length of 380 the pass ends at -480, which is 1037 from the start, or 537 steps
        // of 1.933.
        xianshiWan = x <= End - length;
        Place(xianshiWan ? Start : x - WayPerStep);
    }

    private void ShowNext()
    {
        xianshiWan = false;
        horseText.Text = strList.TryDequeue(out var next) ? next : "";
        length = horseText.Text.Length > 0 ? horseText.PreferredWidth - horseText.FontSize : 0;
        if (horseText.Text.Length == 0)
            mBg.SetActive(false);
    }

    private void Place(float x) => horseText.Object.LocalPosition = horseText.Object.LocalPosition with { X = x };
}

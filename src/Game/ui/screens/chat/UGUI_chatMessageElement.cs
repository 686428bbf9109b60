using ClientCore;
using Engine;

namespace Game;

/// <summary>Something that was said. News of the world has only words.</summary>
public sealed class UGUI_chatMessageElement : Component
{
    private const float Margin = 10;
    private const float SideMargin = 16;
    private const float Gap = 14;

    /// <summary>Leaves room for level and VIP.</summary>
    private const float LongestName = 320;

    public Image? mHead;
    public Label? mName;
    public Label? mLevel;
    public Label? mVip;
    public Rect mBubble = null!;
    public Label mContent = null!;

    private float most;

    /// <summary>What was said, as it came.</summary>
    public ChatInfo? mChatInfo { get; private set; }

    /// <summary>It invites to a battle or an organization.</summary>
    public bool isPvPInvitation { get; private set; }

    public bool isSelf { get; private set; }

    /// <summary>How much room it takes, with the gap below it.</summary>
    public float Height { get; private set; }

    /// <param name="name">What stands above the words.</param>
    /// <param name="words">What the player reads.</param>
    public void Attach(ChatInfo info, string name, string words, bool isInvitation, bool isOwn)
    {
        (mChatInfo, isPvPInvitation, isSelf) = (info, isInvitation, isOwn);
        if (info.HeadIconID != -1)
        {
            mHead.Show(UGUI_FriendBaseInfo.HeadOf(info.HeadIconID));
            mName.Show(name);
            mName?.Rect.Width = MathF.Min(LongestName, MathF.Ceiling(mName.PreferredWidth) + 1);
            mLevel.Show($"Lv.{info.Level}");
            mVip.Show(info.VipLevel > 0 ? $"VIP {info.VipLevel}" : "");
        }

        // The bubble is as wide as its words, up to the width that the template gives it.
        mContent.Text = words;
        var text = mContent.Get<Rect>()!;
        most = most > 0 ? most : text.Width;
        text.Width = MathF.Min(most, MathF.Ceiling(mContent.PreferredWidth) + 1);
        text.Height = MathF.Ceiling(mContent.PreferredHeight);
        mBubble.Width = text.Width + 2 * SideMargin;
        mBubble.Height = text.Height + 2 * Margin;
        Height = mBubble.Height - mBubble.Position.Y + Gap;
    }
}

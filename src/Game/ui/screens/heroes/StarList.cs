using ClientCore;
using Engine;

namespace Game;

/// <summary>What each star brings, with the skills that come with some; what is still to come is grey.</summary>
public sealed class StarList : Component
{
    private const float FirstLine = -5;
    private const float Gap = 10;

    /// <summary>Copied for every star.</summary>
    public SceneObject mSkillElement = null!;

    /// <summary>Copied for every two skills of a star.</summary>
    public SceneObject mSkillInfoObject = null!;
    public Rect mSkillGridRect = null!;

    /// <param name="texts">By star; only what stands before a "|" is a text.</param>
    /// <param name="stars">Those that are there.</param>
    /// <param name="skills">The skills that come with a star.</param>
    /// <param name="isChange">The second skill takes the place of the first; otherwise both come.</param>
    public void Show(IEnumerable<KeyValuePair<int, string>> texts, int stars, Func<int, IEnumerable<(int First, int Second)>> skills, bool isChange)
    {
        mSkillElement.SetActive(false);
        mSkillInfoObject.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElmentByTransform(mSkillGridRect.Object);
        var y = FirstLine;
        foreach (var (star, text) in texts)
        {
            var line = Add(mSkillElement, $"{star}", y);
            var words = $"{Texts.Count(star, "star")}: {text.Split('|')[0]}";
            line.name.Show(stars < star ? $"<color=#777777>{words}</color>" : words);
            if (stars < star)
                UIManager.Instance.FadeImageColor(line.headIcon);
            y -= line.name!.PreferredHeight + Gap;
            foreach (var (first, second) in skills(star))
            {
                var row = Add(mSkillInfoObject, $"si{star}", y);
                Show(row, SkillTemplateSet.Instance.getSkillTemplate(first), SkillTemplateSet.Instance.getSkillTemplate(second));
                row.mStarNum.Show($"{Texts.Count(star, "star")} to unlock");
                row.Object.Child("arrow")?.SetActive(isChange);

                // The first skill is there already: only what takes its place waits for the star.
                if (isChange)
                    row.mStarNum!.Rect.Position += (row.mOtherIcon!.Rect.Position - row.headIcon!.Rect.Position) with { Y = 0 };
                y -= GrowWithTexts(row) + Gap;
            }
        }

        mSkillGridRect.Height = -y;
    }

    private static UGUI_HeroFragmentSourceGridInfo Add(SceneObject template, string name, float y)
    {
        var line = UIManager.Instance.AddChildElementByTemplete(template, name);
        var rect = line.Get<Rect>()!;
        rect.Position = rect.Position with { Y = y };
        return line.Get<UGUI_HeroFragmentSourceGridInfo>()!;
    }

    private static float GrowWithTexts(UGUI_HeroFragmentSourceGridInfo row)
    {
        var (rect, text) = (row.Object.Get<Rect>()!, row.state!);
        return rect.Height += Math.Max(0, Math.Max(text.PreferredHeight, row.openLevelDescription!.PreferredHeight) - text.Rect.Height);
    }

    private static void Show(UGUI_HeroFragmentSourceGridInfo row, SkillTemplate first, SkillTemplate second)
    {
        row.headIcon.Show($"SkillIcon/{first.IconUrl}");
        row.name.Show(NameOf(first));
        row.state.Show(first.Text);
        row.mOtherIcon.Show($"SkillIcon/{second.IconUrl}");
        row.mOtherName.Show(NameOf(second));
        row.openLevelDescription.Show(second.Text);
    }

    private static string NameOf(SkillTemplate skill) => skill.Level > 0 ? $"{skill.Name} Lv.{skill.Level}" : skill.Name;
}

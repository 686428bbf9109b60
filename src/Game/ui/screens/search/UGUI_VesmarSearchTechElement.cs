/*
 * Fills one row with the technologies of a kind, giving the entry at index i the button, icon,
 * lock, mask, selection mark and level text at the same index. Each button is named after the ID
 * of its technology.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>All technologies of one kind, one grade beside the other.</summary>
public sealed class UGUI_VesmarSearchTechElement : Component
{
    public Label mKind = null!;

    // One entry a place.
    public Button[] mTechBtn = null!;
    public Image[] mTechIcon = null!;
    public SceneObject[] mTechLock = null!;
    public SceneObject[] mMask = null!;
    public SceneObject[] mTechSelect = null!;
    public Label[] mTechLevel = null!;

    public void Show(List<VesmarSearch.PlayerTechnologyInfo> technologies, int selected)
    {
        // The first technology speaks for the whole row, so the list must not be empty, and each
        // ID in it must be in the global table.
        mKind.Text = VesmarSearch.getTypeString(Global.vesmarSearchTechnologies[technologies[0].ID].Type);
        // The buttons set the count: places without a technology are hidden, and technologies
        // beyond the last button don't appear.
        for (var i = 0; i < mTechBtn.Length; i++)
        {
            var isThere = i < technologies.Count;
            mTechBtn[i].SetActive(isThere);
            if (!isThere)
                continue;
            var technology = technologies[i];
            mTechBtn[i].Object.Name = $"{technology.ID}";
            mTechBtn[i].IsInteractable = !technology.Locked;
            mTechIcon[i].Show($"Icon/{Global.vesmarSearchTechnologies[technology.ID].Icon}");
            mTechLock[i].SetActive(technology.Locked);
            // The mask is for what could be learned but isn't yet; a locked technology shows its
            // lock alone.
            mMask[i].SetActive(!technology.Locked && !technology.Learned);
            mTechSelect[i].SetActive(technology.ID == selected);
            mTechLevel[i].Text = technology.Locked ? "" : $"{technology.CurLevel}/{technology.MaxLevel}";
        }
    }
}

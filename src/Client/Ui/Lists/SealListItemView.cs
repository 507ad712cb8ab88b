/*
 * Lays out one row of seal cells and creates the frame and icon of each. The scene decides which
 * frame is used, and the icon goes into whatever parent that frame offers through
 * ISealListItemFrame. Subscriptions belong to the seals shown now and are replaced whenever the
 * row is reused for others.
 */
using Tarvo.Interface;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A row of seals.</summary>
public sealed class SealListItemView : BaseScrollItemView
{
    const float Gap = 30;

    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _sealFrame = ObjectTemplate.Of<SealListItemFrame_SingleSelectPresenter>();

    readonly HorizontalGroup _itemsParent = Ui.Row().Named("Seals");
    readonly Signal<SealDTO> _clickIcon = new();

    public SealListItemView()
    {
        (_itemsParent.Spacing, _itemsParent.Align) = (Gap, LayoutAlign.UpperLeft);
        _itemsParent.Place.Stretch();
        // The width is five icons with four gaps between them: were an icon 100 wide, (100 + 30) *
        // 5 - 30 = 620. The height includes one gap below the icons. The 5 matches the default
        // HorizontalCount of SealListPresenter.
        this.Put(_itemsParent).Sized((SealIconView.Size + Gap) * 5 - Gap, SealIconView.Size + Gap);
    }

    public IReadOnlyList<SealDTO?> Seals { get; private set; } = [];
    public Signal<SealDTO> ClickIconObservable => _clickIcon;
    public int ScrollItemIndex => Index;

    /// <summary>The subscriptions for the row's current seals, which end when these change.</summary>
    public CompositeDisposable Subscriptions { get; private set; } = [];

    /// <summary>Creates places for this many seals, hidden until they are filled.</summary>
    public (IReadOnlyList<SceneObject> Frames, IReadOnlyList<SceneObject> Icons) CreateChildSeals(
        int horizontalCount,
        SceneCategoryEnum.SCENE_CATEGORY sceneCategory
    )
    {
        // Either template must contain an ISealListItemFrame, as the loop uses its SealIconParent
        // without a check.
        var template = sceneCategory == SceneCategoryEnum.SCENE_CATEGORY.DeckEdit ? SharedParts.DeckEditFrame : _sealFrame;
        var (frames, icons) = (new List<SceneObject>(), new List<SceneObject>());
        for (var i = 0; i < horizontalCount; i++)
        {
            // Copied inactive; SealListItemPresenter.UpdateItem shows the frame once it has a seal
            // for it.
            var frame = template.Copy(_itemsParent, active: false);
            var icon = vInstantiate(_sealIcon, frame.GetInChildren<ISealListItemFrame>(inactive: true)!.SealIconParent);
            icon.Place.Stretch();
            frames.Add(frame);
            icons.Add(icon);
        }
        return (frames, icons);
    }

    public void UpdateItem(IReadOnlyList<SealDTO?> seals, int index)
    {
        UpdateItem(index);
        Seals = seals;
        Subscriptions.Dispose();
        // A disposed container would end new subscriptions at once, so the row gets a fresh one.
        // Read the property again after each update instead of keeping the old container.
        Subscriptions = [];
    }

    public void OnClickButton() => OnClickItem();

    protected override void OnDestroyed()
    {
        Subscriptions.Dispose();
        base.OnDestroyed();
    }
}

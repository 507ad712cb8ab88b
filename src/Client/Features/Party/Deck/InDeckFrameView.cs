using Tarvo.Presenter;

namespace Tarvo.View;

/// <summary>One place of a deck: its seal, or a stitched outline if it is empty.</summary>
public sealed class InDeckFrameView : BaseView
{
    static readonly ObjectTemplate _reflectionAnimationObj = ObjectTemplate.Of<ReflectionMaskPresenter>();

    readonly Sticker _notOrganizeImage = DeckView.EmptyPlace();
    readonly Sticker _selectedImage = SelectMark.Edge();
    SceneObject? _reflectionObj;

    public InDeckFrameView(Component sealIcon)
    {
        sealIcon.Place.Stretch();
        SealParent.Place.Stretch();
        _notOrganizeImage.Place.Stretch();
        _selectedImage.Place.Stretch(-2, -2, -2, -2);
        this.Put(_selectedImage.Hidden(), _notOrganizeImage, SealParent.Put(sealIcon));
    }

    public SceneObject SealParent { get; } = new("SealRoot");

    public SceneObject CreateReflectionMask() =>
        _reflectionObj = vInstantiate(_reflectionAnimationObj, SealParent.GetInChildren<SealIconView>(inactive: true)!.SealTransform);

    /// <param name="isEdit">Whether a seal can be put here. Otherwise, an empty place stays blank.</param>
    public void ShowNotOrganized(bool isEdit)
    {
        _notOrganizeImage.Object.Active = SealParent.Active = isEdit;
        _reflectionObj?.Active = false;
        UpdateSelected(false);
    }

    public void ShowSeal()
    {
        (_notOrganizeImage.Object.Active, SealParent.Active) = (false, true);
        _reflectionObj?.Active = true;
    }

    public void UpdateSelected(bool show) => _selectedImage.Object.Active = show;
}

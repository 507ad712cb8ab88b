/*
 * Draws what surrounds a seal's icon: the level, the limit breaks and the mark of selection with
 * its reflection. The icon is put into SealIconParent only after construction, so the reflection
 * is created by the first Initialize that gets a seal and finds an icon.
 */
namespace Tarvo.View;

/// <summary>A seal's level and limit breaks, and the mark of the chosen one.</summary>
public sealed class SealListItemFrame_SingleSelectView : BaseView
{
    static readonly ObjectTemplate _reflectionAnimation = ObjectTemplate.Of<ReflectionMaskView>();

    readonly Label _levelText = Ui.Text(Type.Tag);
    readonly Sticker _selectImage = SelectMark.Edge();
    SceneObject? _reflection;

    public SealListItemFrame_SingleSelectView()
    {
        SealIconParent.Place.Stretch();
        _selectImage.Place.Stretch(-4, -4, -4, -4);
        _levelText.AtFoot(SealIconView.Size);
        LimitBreakView.Place.Pin(.5f, 0).At(0, -32);
        this.Put(_selectImage.Hidden(), SealIconParent, _levelText, LimitBreakView).Sized(SealIconView.Size, SealIconView.Size);
    }

    public SceneObject SealIconParent { get; } = new("SealIconParent");
    public SealIconLimitBreakView LimitBreakView { get; } = new();

    public void Initialize(SealDTO? seal)
    {
        // An empty cell keeps its last level text; the row hides the whole frame instead.
        if (seal is null)
            return;
        _levelText.Text = $"Lv.{seal.Level}";
        if (_reflection is null)
            CreateReflectionMask();
    }

    /// <summary>
    /// Call it only while there is no reflection, as Initialize does, since each call that finds an
    /// icon instantiates one. Without an icon the field stays null and the next Initialize tries
    /// again.
    /// </summary>
    public void CreateReflectionMask()
    {
        if (SealIconParent.GetInChildren<SealIconView>(inactive: true) is { } icon)
            _reflection = vInstantiate(_reflectionAnimation, icon.SealTransform);
    }

    public bool IsMarked => _selectImage.Object.Active;

    public void ShowSelected(bool show)
    {
        _selectImage.Object.Active = show;
        // Runs on each call with true, so a marked cell that gets new data starts its animation
        // again.
        if (show)
            _reflection?.Get<ReflectionMaskView>()?.StartAnimation();
    }
}

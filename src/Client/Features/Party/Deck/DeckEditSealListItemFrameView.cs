/*
 * Draws what surrounds a seal's icon in the deck editor: the level, a note, and an edge for seals
 * in the deck. The icon itself is put into SealIconParent from elsewhere, so SetGrayOutImages and
 * CreateReflectionMask work only after that. DeckEditSealListItemFramePresenter decides which
 * state to show, and this class turns it into text, edge and gray.
 */
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>A seal's level, and a note if it is already in use.</summary>
public sealed class DeckEditSealListItemFrameView : BaseView
{
    static readonly ObjectTemplate _reflectionAnimationObj = ObjectTemplate.Of<ReflectionMaskPresenter>();

    readonly Label _levelText = Ui.Text(Type.Tag);
    readonly Badge _attentionText = Ui.Badge();
    readonly Sticker _chosenEdge = SelectMark.Edge();
    /// <summary>
    /// Empty until SetGrayOutImages fills it; before that, UpdateGrayOut does nothing.
    /// </summary>
    GrayOutImage[] _grayOutImages = [];

    public DeckEditSealListItemFrameView()
    {
        SealIconParent.Place.Stretch();
        // The negative insets let the edge reach 4 units beyond the icon on each side.
        _chosenEdge.Place.Stretch(-4, -4, -4, -4);
        _levelText.AtFoot(SealIconView.Size);
        // On the upper edge, where it covers neither the face nor the icon in the corner.
        _attentionText.Place.Pin(.5f, 1).At(28, 4).LocalScale = new(.84f);
        this.Put(_chosenEdge.Hidden(), SealIconParent, _levelText, _attentionText).Sized(SealIconView.Size, SealIconView.Size);
    }

    public SceneObject SealIconParent { get; } = new("SealIconParent");

    public void SetSeal(SealDTO? seal) => _levelText.Text = seal is null ? "" : $"Lv.{seal.Level}";

    /// <summary>
    /// Puts the mask into the icon's own SealTransform, not the frame. The icon must exist, even if
    /// it is inactive.
    /// </summary>
    public SceneObject CreateReflectionMask() =>
        vInstantiate(_reflectionAnimationObj, SealIconParent.GetInChildren<SealIconView>(inactive: true)!.SealTransform);

    /// <summary>Call it once the icon has been created.</summary>
    public void SetGrayOutImages() => _grayOutImages = [.. SealIconParent.GetAllInChildren<GrayOutImage>(inactive: true)];

    public void UpdateGrayOut(bool isGray)
    {
        foreach (var image in _grayOutImages)
            image.EnableGrayOut(isGray);
    }

    public void HideAttentionText() => ShowAttentionText(PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.None);

    public void ShowAttentionText(PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE type)
    {
        // Set on each call, so a frame that goes from Organized to another state loses its edge
        // together with its note.
        _chosenEdge.Object.Active = type == PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.Organized;
        _attentionText.Text = type switch
        {
            PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.Organized => "編成中",
            PartyEnum.DECK_EDIT_SEAL_ATTENTION_TYPE.UnAvailable => "出撃ずみ",
            _ => "",
        };
    }
}

/*
 * Stacks three kinds of caption in one small area and shows one of them. Each text setter writes
 * its label and then calls Show, which hides the other two, so the last setter called decides what
 * is visible. The colour setters change only their label and do not switch the caption.
 */
using System.Globalization;
using SkiaSharp;

namespace Tarvo.View;

/// <summary>The text below a reward's picture: an amount, a percentage, or a seal's limit breaks. Only one of them at a time.</summary>
public sealed class RewardListIconView : BaseView
{
    readonly Label _numText = Ui.Text(Type.Tag with { Size = 24 });
    readonly Label _collectionStatusUpValueText = Ui.Text(Type.Tag with { Size = 24 });
    readonly Label _sealNumText = Ui.Text(Type.Tag with { Size = 24 }, align: TextAlign.MiddleRight);
    readonly SealIconLimitBreakView _limitBreakView = new(20);
    readonly SceneObject _collectionStatusUp = new("StatusUp");
    readonly SceneObject _sealNum = new("SealNum");

    public RewardListIconView()
    {
        // The captions cover the same area, which is why only one may be active.
        foreach (var part in (SceneObject[])[_numText, _collectionStatusUpValueText, _collectionStatusUp, _sealNum])
            part.Place.Stretch();
        _limitBreakView.Place.Pin(0, .5f);
        _sealNumText.Place.Stretch(84);
        this.Put(_numText, _collectionStatusUp.Put(_collectionStatusUpValueText), _sealNum.Put(_limitBreakView, _sealNumText))
            .Sized(150, 36);
        Show(_numText);
    }

    /// <summary>
    /// Takes the outermost object of a caption. For a percentage or a seal that is the group, not
    /// the label inside it.
    /// </summary>
    void Show(SceneObject shown)
    {
        foreach (var part in (SceneObject[])[_numText, _collectionStatusUp, _sealNum])
            part.Active = part == shown;
    }

    public void SetNumText(int num)
    {
        _numText.Text = $"×{num}";
        Show(_numText);
    }

    /// <summary>
    /// The value is in hundredths of a percent: 150 gives "+1.5%".
    /// </summary>
    public void SetCollectionStatusUpValueText(int value) => SetGain($"+{Share(value, 100)}%");

    /// <summary>
    /// QuestRevisedBp counts in tenths of a percent, so 15 gives "1.5%"; other kinds count in
    /// hundredths, so 150 gives the same. There is no plus sign here.
    /// </summary>
    public void SetQuestRevisedStatusUpValueText(ItemMaster.ITEM_KIND kind, int value) =>
        SetGain($"{Share(value, kind == ItemMaster.ITEM_KIND.QuestRevisedBp ? 10 : 100)}%");

    void SetGain(string text)
    {
        _collectionStatusUpValueText.Text = text;
        Show(_collectionStatusUp);
    }

    /// <summary>
    /// Decimal division keeps the fraction exact, and the format drops trailing zeros: 200 of 100
    /// gives "2", 125 gives "1.25". The invariant culture keeps the point as separator on any
    /// device.
    /// </summary>
    static string Share(int value, int of) => ((decimal)value / of).ToString("0.##", CultureInfo.InvariantCulture);

    /// <summary>
    /// Shows the amount in brackets beside the limit breaks of the given seal.
    /// </summary>
    public void SetSealLimitBreakText(int num, SealDTO seal)
    {
        _sealNumText.Text = $"(×{num})";
        _limitBreakView.Initialize(seal);
        Show(_sealNum);
    }

    public void SetNumTextColor(SKColorF color) => _numText.Color = color;

    public void SetSealNumTextColor(SKColorF color) => _sealNumText.Color = color;
}

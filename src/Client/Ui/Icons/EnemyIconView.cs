using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>The icon of an enemy in a quest, and how many of them there are.</summary>
public sealed class EnemyIconView : BaseView
{
    public const float Size = 120;

    readonly Image _iconImage = new();
    readonly Label _numText = Ui.Text(Type.Tag);
    readonly Badge _bossTag = Ui.Badge("BOSS");
    readonly Badge _eventExtendTag = Ui.Badge("イベント");
    readonly CustomButton _button;

    public EnemyIconView()
    {
        _button = Ui.Touchable(_iconImage);
        _iconImage.Place.Stretch();
        _numText.AtFoot(Size);
        // The element is in the other corner, and that of the next enemy is right beside this one.
        foreach (var tag in new[] { _bossTag, _eventExtendTag })
            tag.Place.Pin(1, 1).At(4, 32).LocalScale = new(.84f, .84f, 1);
        this.Put(_iconImage.Put(_numText, _bossTag.Hidden(), _eventExtendTag.Hidden())).Sized(Size, Size);
    }

    public Observable<Unit> ButtonObservable => _button.Clicked;

    public void SetContent(EnemyUnitMaster enemyUnitMaster, int num, bool isEventExtend)
    {
        _bossTag.Object.Active = enemyUnitMaster.IsBoss;
        _eventExtendTag.Object.Active = isEventExtend;
        _numText.Text = num > 1 ? $"×{num}" : "";
        SetImage(_iconImage, enemyUnitMaster.IconName).Forget();
    }
}

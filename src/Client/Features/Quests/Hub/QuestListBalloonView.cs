namespace Tarvo.View;

/// <summary>A speech balloon over a way to quests.</summary>
public sealed class QuestListBalloonView : BaseView
{
    readonly Image _balloonImage = new() { TakesHits = false };

    public QuestListBalloonView()
    {
        _balloonImage.Place.Stretch();
        this.Put(_balloonImage).Sized(288, 96);
        _balloonImage.Enabled = false;
    }

    /// <summary>Without a picture there is no balloon.</summary>
    public void Initialize(string assetName)
    {
        _balloonImage.Enabled = assetName.Length > 0;
        if (assetName.Length > 0)
            SetImage(_balloonImage, assetName).Forget();
    }

    /// <summary>Without a picture the balloon stays as it is.</summary>
    public void ChangeImage(string assetName)
    {
        if (assetName.Length > 0)
            Initialize(assetName);
    }
}

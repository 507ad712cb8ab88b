using Tarvo.Shared;

namespace Tarvo.Presenter.Home;

/// <summary>The player's own icon. A click lets the player choose another favourite.</summary>
public sealed class MyProfileIconPresenter : PlayerIconPresenter
{
    public MyProfileIconPresenter() => Place.Size = new(112);

    protected override void OnProfileFetched() => ShowDialog(new(), SharedDialogs.FavoriteUnit);
}

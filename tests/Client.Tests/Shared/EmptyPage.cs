/*
 * Shows the shared header alone, stretched over the page, and on creation turns on both the header
 * and the back key through the shared scene model.
 */
using Mirel.Engine;
using Tarvo.Model;
using Tarvo.Presenter;

namespace Tarvo.Client.Tests.Shared;

/// <summary>A screen with nothing but the header.</summary>
sealed class EmptyPage : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    public EmptyPage() => this.Put(new ShareHeaderPresenter()).Place.Stretch();

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _sharedSceneModel.SetCanUseBackKey(true);
    }
}

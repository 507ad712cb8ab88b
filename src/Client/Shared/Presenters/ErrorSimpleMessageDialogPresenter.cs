using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A message that something went wrong.</summary>
public sealed class ErrorSimpleMessageDialogPresenter() : SimpleMessageDialogPresenter(new ErrorSimpleMessageDialogView());

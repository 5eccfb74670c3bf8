using Encore.Engine;

namespace Encore.Game;

/// <summary>Help in steps: a picture, a few words, a dot for each step.</summary>
public class Information_Popup : ModalWithClosePopup
{
    public Image? icon;
    public Label? titleInformation, textDescription;

    /// <summary>The filled dot of each step; its parent is the empty one.</summary>
    public SceneObject[] stepsCircles = [];
    public IReadOnlyList<InformationData> informationDatas = [];
    public Button? arrowLeft, arrowRight;

    /// <summary>Slides in with each step.</summary>
    public Animator? page;

    public int currentStep;
    public InformationData? currentData;

    /// <summary>Whoever opens the popup without asking for anything gets the first help.</summary>
    protected override void OnStart()
    {
        base.OnStart();
        if (currentData is null && informationDatas is [var first, ..]) ShowInformation(first.Name);
    }

    public void ShowInformation(string dataName)
    {
        currentData = informationDatas.FirstOrDefault(data => data.Name == dataName);
        currentStep = 0;
        Show();
    }

    public void ChangeStep(bool right)
    {
        currentStep += right ? 1 : -1;
        Show();
        page?.Play(right ? "FromRight" : "FromLeft");
    }

    /// <summary>Past the last step the popup closes.</summary>
    public void NextStep()
    {
        if (currentStep + 1 < currentData?.informationSteps.Length) ChangeStep(true);
        else OnCloseButton();
    }

    public void SetStep(int step)
    {
        currentStep = step;
        Show();
    }

    private void Show()
    {
        if (currentData is not { } data)
        {
            Log.Error("The popup has no such help.");
            return;
        }
        var steps = data.informationSteps;
        for (var i = 0; i < stepsCircles.Length; i++)
        {
            stepsCircles[i].Parent!.Active = i < steps.Length;
            stepsCircles[i].Active = i == currentStep;
        }
        titleInformation?.Text = "@" + data.titleInformation;
        textDescription?.Text = "@" + steps[currentStep].stepDescription;
        icon?.Picture = steps[currentStep].stepScreen;
        arrowLeft?.Object.Active = currentStep > 0;
        arrowRight?.Object.Active = currentStep < steps.Length - 1;
    }
}

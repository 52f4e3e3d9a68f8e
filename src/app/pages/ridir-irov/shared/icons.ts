import analyticsOutline from 'icons/analytics-outline.svg';
import apertureOutline from 'icons/aperture-outline.svg';
import appsOutline from 'icons/apps-outline.svg';
import barbellOutline from 'icons/barbell-outline.svg';
import barcodeOutline from 'icons/barcode-outline.svg';
import batteryChargingOutline from 'icons/battery-charging-outline.svg';
import batteryDeadOutline from 'icons/battery-dead-outline.svg';
import calculatorOutline from 'icons/calculator-outline.svg';
import carOutline from 'icons/car-outline.svg';
import carSportOutline from 'icons/car-sport-outline.svg';
import cloudDownloadOutline from 'icons/cloud-download-outline.svg';
import cloudOfflineOutline from 'icons/cloud-offline-outline.svg';
import cloudOutline from 'icons/cloud-outline.svg';
import cloudUploadOutline from 'icons/cloud-upload-outline.svg';
import cogOutline from 'icons/cog-outline.svg';
import colorFillOutline from 'icons/color-fill-outline.svg';
import cubeOutline from 'icons/cube-outline.svg';
import documentTextOutline from 'icons/document-text-outline.svg';
import ellipseOutline from 'icons/ellipse-outline.svg';
import ellipsisHorizontalOutline from 'icons/ellipsis-horizontal-outline.svg';
import ellipsisVerticalOutline from 'icons/ellipsis-vertical-outline.svg';
import enterOutline from 'icons/enter-outline.svg';
import eyedropOutline from 'icons/eyedrop-outline.svg';
import filterCircleOutline from 'icons/filter-circle-outline.svg';
import flameOutline from 'icons/flame-outline.svg';
import flashOutline from 'icons/flash-outline.svg';
import flaskOutline from 'icons/flask-outline.svg';
import funnelOutline from 'icons/funnel-outline.svg';
import gitBranchOutline from 'icons/git-branch-outline.svg';
import gitCommitOutline from 'icons/git-commit-outline.svg';
import gitMergeOutline from 'icons/git-merge-outline.svg';
import gitNetworkOutline from 'icons/git-network-outline.svg';
import pulseOutline from 'icons/pulse-outline.svg';
import rocketOutline from 'icons/rocket-outline.svg';
import speedometerOutline from 'icons/speedometer-outline.svg';
import stopCircleOutline from 'icons/stop-circle-outline.svg';
import swapHorizontalOutline from 'icons/swap-horizontal-outline.svg';
import swapVerticalOutline from 'icons/swap-vertical-outline.svg';
import thermometerOutline from 'icons/thermometer-outline.svg';
import timerOutline from 'icons/timer-outline.svg';
import trendingDownOutline from 'icons/trending-down-outline.svg';
import waterOutline from 'icons/water-outline.svg';
import { addIcons } from '../../../shared/icons/icons.ts';

/** The icons that the menu and the tools' fields name. */
export const addToolIcons = (): void =>
  addIcons({
    analyticsOutline,
    apertureOutline,
    appsOutline,
    barbellOutline,
    barcodeOutline,
    batteryChargingOutline,
    batteryDeadOutline,
    calculatorOutline,
    carOutline,
    carSportOutline,
    cloudDownloadOutline,
    cloudOfflineOutline,
    cloudOutline,
    cloudUploadOutline,
    cogOutline,
    colorFillOutline,
    cubeOutline,
    documentTextOutline,
    ellipseOutline,
    ellipsisHorizontalOutline,
    ellipsisVerticalOutline,
    enterOutline,
    eyedropOutline,
    filterCircleOutline,
    flameOutline,
    flashOutline,
    flaskOutline,
    funnelOutline,
    gitBranchOutline,
    gitCommitOutline,
    gitMergeOutline,
    gitNetworkOutline,
    pulseOutline,
    rocketOutline,
    speedometerOutline,
    stopCircleOutline,
    swapHorizontalOutline,
    swapVerticalOutline,
    thermometerOutline,
    timerOutline,
    trendingDownOutline,
    waterOutline,
  });

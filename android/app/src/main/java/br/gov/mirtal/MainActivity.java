package br.gov.mirtal;

import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {}
